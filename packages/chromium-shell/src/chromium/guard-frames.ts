import { withholdBrowserTools } from "../wire/browser-tools";
import type { DevtoolsPipe, DevtoolsSession } from "./devtools-pipe";

/**
 * Frames of another origin run in processes of their own, which the page's scripts don't reach:
 * each is held up until it has been told to leave the browser's keys alone. So are the frames in
 * them. Answers the sessions of all that are there at the time, by their ids.
 */
export function guardFrames(
  pipe: DevtoolsPipe,
  page: DevtoolsSession,
  sessions = new Map<string, DevtoolsSession>(),
) {
  page.on("Target.attachedToTarget", ({ sessionId }) => {
    const frame = pipe.session(sessionId);
    sessions.set(sessionId, frame);
    guardFrames(pipe, frame, sessions);
    frame.send("Page.enable").catch(() => {});
    frame
      .send("Page.addScriptToEvaluateOnNewDocument", {
        source: `(${withholdBrowserTools})()`,
        worldName: "guard",
        runImmediately: true,
      })
      .catch(() => {}); // The frame has gone already.
    frame.send("Runtime.runIfWaitingForDebugger").catch(() => {});
  });
  page.on("Target.detachedFromTarget", ({ sessionId }) => {
    sessions.delete(sessionId);
    pipe.forget(sessionId);
  });
  page.send("Target.setAutoAttach", {
    autoAttach: true,
    waitForDebuggerOnStart: true,
    flatten: true,
    filter: [{ type: "iframe" }, { exclude: true }],
  });
  return sessions;
}
