import type { KeystrokeCategory, KeystrokeRecord } from "./keystroke-log";
import type { InputPolicyName, SessionConfig } from "./session-config";

export type CharStatus = "untyped" | "correct" | "corrected" | "incorrect";

/** The typing state of one run; the functions below change it in place. */
export interface InputState {
  readonly sourceText: string;
  readonly policy: InputPolicyName;
  statuses: CharStatus[];
  /** Never cleared: a character once typed wrong can only become "corrected". */
  wasWrong: boolean[];
  caret: number;
  /** Surplus text typed where a space or line break was expected, by that character's index. */
  overflow: Map<number, string>;
}

export interface InputSnapshot {
  readonly statuses: readonly CharStatus[];
  readonly caret: number;
  readonly overflow: readonly { readonly boundaryIndex: number; readonly text: string }[];
}

export interface PendingKeystroke {
  index: number;
  expected: string;
  pressed: string;
  category: Exclude<KeystrokeCategory, "backspace">;
}

export type BackspaceEffect = "none" | "overflow-pop" | "clear-mark" | "step-back";

export function createInputState(
  config: Pick<SessionConfig, "sourceText" | "inputPolicy">,
): InputState {
  const { sourceText, inputPolicy } = config;
  if (sourceText === "") throw new Error("sourceText must not be empty");
  if (/[\ud800-\udfff]/.test(sourceText)) {
    throw new Error(
      "sourceText must not contain surrogate pairs (non-BMP characters are unsupported)",
    );
  }
  return {
    sourceText,
    policy: inputPolicy,
    statuses: new Array<CharStatus>(sourceText.length).fill("untyped"),
    wasWrong: new Array<boolean>(sourceText.length).fill(false),
    caret: 0,
    overflow: new Map(),
  };
}

export function isBoundary(character: string): boolean {
  return character === " " || character === "\n";
}

/** Scores a character at the caret without changing the state; nothing at the end of the text. */
export function classifyChar(
  state: Pick<InputState, "sourceText" | "policy" | "caret">,
  character: string,
): PendingKeystroke | undefined {
  const index = state.caret;
  if (index >= state.sourceText.length) return undefined;
  const expected = state.sourceText.charAt(index);
  if (character === expected) return { index, expected, pressed: character, category: "correct" };
  if (state.policy !== "typewriter" && isBoundary(expected)) {
    return { index, expected: "", pressed: character, category: "extra" };
  }
  return { index, expected, pressed: character, category: "incorrect" };
}

/** The one way a scored record changes the state, live and in replay. */
export function applyRecord(
  state: InputState,
  record: Pick<KeystrokeRecord, "index" | "category" | "pressed">,
): void {
  const { index, category, pressed } = record;
  switch (category) {
    case "correct":
      state.statuses[index] = state.wasWrong[index] ? "corrected" : "correct";
      state.caret = index + 1;
      break;
    case "incorrect":
      state.statuses[index] = "incorrect";
      state.wasWrong[index] = true;
      if (state.policy !== "standard") state.caret = index + 1;
      break;
    case "extra":
      state.overflow.set(index, (state.overflow.get(index) ?? "") + pressed);
      break;
    case "backspace":
      applyBackspace(state);
      break;
  }
}

export function applyBackspace(state: InputState): BackspaceEffect {
  if (state.policy === "typewriter") return "none";

  const surplus = state.overflow.get(state.caret);
  if (surplus) {
    if (surplus.length === 1) state.overflow.delete(state.caret);
    else state.overflow.set(state.caret, surplus.slice(0, -1));
    return "overflow-pop";
  }
  if (state.statuses[state.caret] === "incorrect") {
    state.statuses[state.caret] = "untyped";
    return "clear-mark";
  }
  if (state.caret > 0) {
    state.caret -= 1;
    state.statuses[state.caret] = "untyped";
    return "step-back";
  }
  return "none";
}

export function isComplete(state: InputState): boolean {
  return state.caret >= state.sourceText.length;
}

export function countUncorrected(state: InputState): number {
  let count = 0;
  for (const status of state.statuses) if (status === "incorrect") count += 1;
  for (const text of state.overflow.values()) count += text.length;
  return count;
}

export function snapshot(state: InputState): InputSnapshot {
  return { ...liveSnapshot(state), statuses: state.statuses.slice() };
}

/**
 * A snapshot at a cost that doesn't grow with the text: `statuses` is the state's own list and goes
 * on changing. What one input changed lies between the carets before and after it, both included.
 */
export function liveSnapshot(state: InputState): InputSnapshot {
  return {
    statuses: state.statuses,
    caret: state.caret,
    overflow: [...state.overflow]
      .map(([boundaryIndex, text]) => ({ boundaryIndex, text }))
      .sort((a, b) => a.boundaryIndex - b.boundaryIndex),
  };
}
