import { CoachStreamFrame, type RoadmapCoachDelta } from "@quillfield/validators/roadmap";
import { apiPath } from "../core/api-path";
import { parseJson } from "../core/parse-json";
import { createReconnectingSocket, type SocketOptions } from "../core/reconnecting-socket";

export const MAX_STREAM_CHARS = 64_000;

/**
 * Follows what the coach writes about one attempt and pushes the whole text at every change. A
 * stream that ends stays ended until somebody starts it again.
 */
export function createCoachStream({
  socketUrl,
  getHeaders,
  push,
}: Pick<SocketOptions, "getHeaders"> & {
  socketUrl(path: string): string;
  push(delta: RoadmapCoachDelta): void;
}) {
  let open: { attemptId: string; close(): void } | null = null;

  function stopCoachStream(): void {
    open?.close();
    open = null;
  }

  return {
    startCoachStream(attemptId: string): void {
      if (open?.attemptId === attemptId) return;
      stopCoachStream();
      if (!getHeaders().cookie) return;
      let text = "";
      const socket = createReconnectingSocket({
        url: socketUrl(apiPath`/api/roadmap/attempts/${attemptId}/coach/ws`),
        getHeaders,
        onMessage(message) {
          const frame = CoachStreamFrame.safeParse(parseJson(message)).data;
          if (!frame) return;
          // The last delta may go beyond the limit; none is cut in two.
          if (frame.type === "delta" && text.length > MAX_STREAM_CHARS) return;
          text = textAfter(frame, text);
          const done = frame.type === "snapshot" ? frame.done : frame.type === "done";
          push({ text, done });
        },
        onClose() {
          open = null;
        },
      });
      open = { attemptId, close: socket.close };
      socket.start();
    },
    stopCoachStream,
  };
}

function textAfter(frame: CoachStreamFrame, text: string): string {
  switch (frame.type) {
    case "snapshot":
      return frame.text.slice(0, MAX_STREAM_CHARS);
    case "delta":
      return text + frame.delta;
    case "reset":
      return "";
    case "done":
      return text;
  }
}
