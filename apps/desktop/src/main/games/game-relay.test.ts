// @vitest-environment jsdom
import { FRAME_CLOSED } from "@quillfield/validators/game-messages";
import { expect, test, vi } from "vitest";
import { answerWithRelay } from "./game-relay";

test.each(["itself", "a frame within"])(
  "a game that floods its relay by %s is closed before all of that is handed on",
  async (by) => {
    const script = document.createElement("script");
    script.text = /<script>(.*)<\/script>/s.exec(await answerWithRelay().text())?.[1] ?? "";
    document.body.append(script);
    // All within a second, however busy the machine is.
    vi.spyOn(performance, "now").mockReturnValue(5_000);
    const frame = document.querySelector("iframe") as HTMLIFrameElement;
    const source = by === "itself" ? frame.contentWindow : null;
    for (let data = 0; data < 5_000; data += 1) {
      window.dispatchEvent(new MessageEvent("message", { source, data }));
    }
    expect(frame.isConnected).toBe(false);
    // Here the relay's page is its own parent, and what the relay says comes later.
    const said: unknown[] = [];
    window.addEventListener("message", ({ data }) => said.push(data));
    await vi.waitFor(() => expect(said).toContain(FRAME_CLOSED));
    expect(said.length).toBeLessThan(2_000);
  },
);
