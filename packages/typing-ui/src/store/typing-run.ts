import {
  type InputSnapshot,
  liveSnapshot,
  type SessionConfig,
  TypingSession,
} from "@quillfield/engine";
import type { TypingUiPrefs } from "../ports/typing-ui-prefs";
import { classifyKey, isRefused, type KeyKind } from "./key-kind";
import { isWordStart } from "./text-position";

type Cue = "click" | "error";

/** One session with the user's preferences on wrong, surplus and already finished letters. */
export interface TypingRun {
  session: TypingSession;
  /** The wrong character last typed at each index. Grows in place. */
  wrongChars: ReadonlyMap<number, string>;
  /** The caret at which the last character was taken back, as the preferences ask. */
  readonly refusedAt: number | null;
  snapshot(): InputSnapshot;
  classify(key: string): KeyKind;
  /** Types a key that was just classified; answers the cue to play. */
  type(key: string, kind: KeyKind, prefs: TypingUiPrefs, timestampMs: number): Cue | undefined;
  compose(text: string, prefs: TypingUiPrefs, timestampMs: number): Cue | undefined;
  backspace(prefs: TypingUiPrefs, timestampMs: number): void;
}

export function createTypingRun(config: SessionConfig): TypingRun {
  const session = new TypingSession(config);
  const { state } = session;
  const { sourceText, inputPolicy: policy, mode } = config;
  const wrongChars = new Map<number, string>();
  let refusedAt: number | null = null;

  const classify = (key: string) => classifyKey(key, sourceText, state, mode, policy);

  const surplus = () => state.overflow.get(state.caret) ?? "";

  function takeBack(backspaces: number, timestampMs: number): void {
    for (let count = 0; count < backspaces; count += 1) session.handleBackspace({ timestampMs });
  }

  /** A refused key is typed and taken back, so that the log keeps both. */
  function refuse(type: () => boolean, kind: KeyKind, timestampMs: number): boolean {
    const surplusBefore = surplus().length;
    if (!type()) return false;
    // A Tab types several surplus spaces. A wrong letter is one mark, whatever typed it: a second
    // Backspace would step back over the good character before it.
    takeBack(kind === "extra" ? surplus().length - surplusBefore : 1, timestampMs);
    refusedAt = state.caret;
    return true;
  }

  function type(key: string, kind: KeyKind, prefs: TypingUiPrefs, timestampMs: number) {
    const typeKey = () => session.handleKey({ key, timestampMs }).applied;
    if (isRefused(kind, policy, prefs)) {
      return refuse(typeKey, kind, timestampMs) ? "error" : undefined;
    }
    const { caret } = state;
    if (!typeKey()) return undefined;
    refusedAt = null;
    if (kind !== "incorrect") return "click";
    if (key.length === 1) wrongChars.set(caret, key);
    return "error";
  }

  function compose(text: string, prefs: TypingUiPrefs, timestampMs: number): Cue | undefined {
    let cue: Cue | undefined;
    for (const char of text) {
      if (session.status === "COMPLETE" || session.status === "INVALIDATED") break;
      const kind = classify(char);
      if (kind === "ignored") continue;
      const commit = () => session.commitComposition({ text: char, timestampMs }).applied;
      if (isRefused(kind, policy, prefs)) {
        if (refuse(commit, kind, timestampMs)) cue = "error";
      } else if (commit()) {
        refusedAt = null;
        cue ??= "click";
      }
    }
    return cue;
  }

  /** With confidence mode on, Backspace never returns into a finished word. */
  function wouldLeaveWord(): boolean {
    const { caret } = state;
    const hasErrorHere = surplus() !== "" || state.statuses[caret] === "incorrect";
    return !hasErrorHere && isWordStart(sourceText, caret);
  }

  return {
    session,
    wrongChars,
    get refusedAt() {
      return refusedAt;
    },
    snapshot: () => liveSnapshot(state),
    classify,
    type,
    compose,
    backspace(prefs, timestampMs) {
      if (prefs.confidenceMode === "on" && wouldLeaveWord()) return;
      // The session takes back one code unit at a time, which would leave half of an emoji.
      takeBack([...surplus()].at(-1)?.length ?? 1, timestampMs);
    },
  };
}
