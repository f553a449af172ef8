/** The isolated world that the bridge script runs in; only scripts there can reach the app. */
export const BRIDGE_WORLD = "bridge";
/** The function that carries text from that world to the main process, and the one back. */
export const TO_MAIN = "shellSend";
export const FROM_MAIN = "shellReceive";
/** The event with which the bridge's world hands the page's world their shared port. */
export const LINK_EVENT = "shell-link";

/** The event that a page's `window.open` becomes. */
export const OPEN_EVENT = "shell-open";

/** What a page's isolated world sends. */
export type PageMessage =
  | { kind: "invoke"; id: number; channel: string; args: unknown[] }
  | { kind: "state"; focused: boolean }
  | { kind: "title"; title: string }
  | { kind: "fullscreen" }
  | { kind: "open"; url: string };

/** What the main process sends to it. */
export type MainMessage =
  | { kind: "answer"; id: number; value: unknown }
  | { kind: "failure"; id: number; message: string }
  | { kind: "push"; channel: string; args: unknown[] };
