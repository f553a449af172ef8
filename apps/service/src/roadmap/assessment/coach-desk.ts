import type { CoachStreamFrame } from "@quillfield/validators/roadmap";
import type { WebSocket } from "ws";

/** Writes analyses word by word, for whoever follows. */
export function createCoachDesk({ wordMs }: { wordMs: number }) {
  const listeners = new Map<string, Set<WebSocket>>();
  const writing = new Map<string, { text: string; timer?: NodeJS.Timeout }>();

  const send = (socket: WebSocket, frame: CoachStreamFrame) => socket.send(JSON.stringify(frame));
  const tell = (attemptId: string, frame: CoachStreamFrame) => {
    for (const socket of listeners.get(attemptId) ?? []) send(socket, frame);
  };

  return {
    /** Resolves when the last word is written, and never when the desk was closed before. */
    write(attemptId: string, text: string): Promise<void> {
      const words = text.split(/(?<= )/);
      const page: { text: string; timer?: NodeJS.Timeout } = { text: "" };
      writing.set(attemptId, page);
      tell(attemptId, { type: "reset" });
      return new Promise((resolve) => {
        const next = () => {
          const delta = words.shift();
          if (delta === undefined) return resolve();
          page.text += delta;
          tell(attemptId, { type: "delta", delta });
          page.timer = setTimeout(next, wordMs);
        };
        next();
      });
    },

    /** Lets the listeners of an attempt go: there is nothing more to come. */
    finish(attemptId: string): void {
      tell(attemptId, { type: "done" });
      for (const socket of listeners.get(attemptId) ?? []) socket.close();
      writing.delete(attemptId);
    },

    /** Before the first word as well: the app listens before its run has arrived here. */
    follow(socket: WebSocket, attemptId: string): void {
      const others = listeners.get(attemptId) ?? new Set();
      listeners.set(attemptId, others.add(socket));
      socket.on("close", () => {
        others.delete(socket);
        if (others.size === 0) listeners.delete(attemptId);
      });
      send(socket, {
        type: "snapshot",
        text: writing.get(attemptId)?.text ?? "",
        done: false,
      });
    },

    /** For an analysis that was written before. */
    show(socket: WebSocket, text: string): void {
      send(socket, { type: "snapshot", text, done: true });
      socket.close();
    },

    close(): void {
      for (const { timer } of writing.values()) clearTimeout(timer);
      writing.clear();
    },
  };
}
