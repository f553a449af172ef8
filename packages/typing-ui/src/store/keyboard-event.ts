import { isPrintableChar } from "@quillfield/engine";
import type { TypingUiPrefs } from "../ports/typing-ui-prefs";

/** The part of a keyboard event that the rules below read. */
export type KeyPress = Pick<
  KeyboardEvent,
  "key" | "ctrlKey" | "altKey" | "metaKey" | "shiftKey" | "getModifierState"
>;

type QuickRestart = TypingUiPrefs["quickRestart"];

export function isMacPlatform(): boolean {
  if (typeof navigator === "undefined") return false;
  const { userAgentData } = navigator as { userAgentData?: { platform?: string } };
  return /mac/i.test(navigator.platform || userAgentData?.platform || "");
}

/** Whether a printable key types a character, rather than being part of a shortcut. */
export function isTypingKeystroke(event: KeyPress): boolean {
  if (!isPrintableChar(event.key) || event.metaKey) return false;
  if (event.getModifierState("AltGraph")) return true;
  // Some platforms report AltGr as Ctrl and Alt; on macOS Option alone produces characters.
  if (event.altKey) return event.ctrlKey || isMacPlatform();
  return !event.ctrlKey;
}

export function isQuickRestartChord(event: KeyPress, quickRestart: QuickRestart): boolean {
  if (quickRestart !== "shift-mod-enter" || event.key !== "Enter" || !event.shiftKey) return false;
  return isMacPlatform() ? event.metaKey : event.ctrlKey;
}

export function quickRestartLabel(quickRestart: QuickRestart): string | null {
  if (quickRestart !== "shift-mod-enter") return null;
  return isMacPlatform() ? "⇧ ⌘ ↩" : "Shift + Ctrl + Enter";
}
