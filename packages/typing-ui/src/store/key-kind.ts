import {
  classifyChar,
  type InputPolicyName,
  type InputSnapshot,
  isBoundary,
  isPrintableChar,
  type SessionMode,
} from "@quillfield/engine";
import type { TypingUiPrefs } from "../ports/typing-ui-prefs";

/** What a key is to the run, judged before the session scores it. */
export type KeyKind = "ignored" | "correct" | "correct-boundary" | "extra" | "incorrect";

export function classifyKey(
  key: string,
  text: string,
  { caret }: Pick<InputSnapshot, "caret">,
  mode: SessionMode,
  policy: InputPolicyName,
): KeyKind {
  const typed = typedCharacter(key, mode);
  if (typed === undefined) return "ignored";
  const scored = classifyChar({ sourceText: text, policy, caret }, typed);
  if (!scored) return "ignored";
  return scored.category === "correct" && isBoundary(typed) ? "correct-boundary" : scored.category;
}

function typedCharacter(key: string, mode: SessionMode): string | undefined {
  if (key === "Enter") return "\n";
  if (key === "Tab") return mode === "code" ? " " : undefined;
  return isPrintableChar(key) ? key : undefined;
}

/** Whether the user's preferences take the key back as soon as it is typed. */
export function isRefused(
  kind: KeyKind,
  policy: InputPolicyName,
  { stopOnError, hideExtraLetters }: Pick<TypingUiPrefs, "stopOnError" | "hideExtraLetters">,
): boolean {
  if (kind === "incorrect") return policy !== "typewriter" && stopOnError === "letter";
  if (kind !== "extra") return false;
  const showsExtraLetters = stopOnError === "off" || stopOnError === "wait";
  return !showsExtraLetters || hideExtraLetters;
}

/** The engine policy that the preferences ask of a new run. */
export function resolvePolicy({
  typingMode,
  stopOnError,
}: Pick<TypingUiPrefs, "typingMode" | "stopOnError">): InputPolicyName {
  if (typingMode === "typewriter") return "typewriter";
  return stopOnError === "wait" || stopOnError === "letter" ? "standard" : "advance";
}
