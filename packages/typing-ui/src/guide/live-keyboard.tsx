import type { KeyboardLayout } from "@quillfield/engine";
import { useEffect, useState } from "react";
import { type CharIndex, charIndexFor } from "../keyboard/char-index";
import { isChromeCap, type KeyCap } from "../keyboard/key-cap";
import { KeyGrid } from "../keyboard/key-grid";
import type { LastPress } from "../store/typing-state";
import { FINGER_FILL, FINGER_RING, FINGER_TEXT, FINGER_TINT, fingerHand } from "./fingers";

const PRESS_FLASH_MS = 180;
const RING = "ring-2 ring-offset-1 ring-offset-background";
const MUTED = "border-border/50 bg-muted/30 text-muted-foreground";

/** The look of a key by the finger that types it, at rest or as the next key. */
export function capFingerClass(cap: KeyCap, charIndex: CharIndex, isNext: boolean): string {
  const finger = charIndex.get(cap.sources[0] ?? "")?.finger;
  if (isChromeCap(cap) || !finger) return MUTED;
  return isNext
    ? `${FINGER_FILL[finger]} ${FINGER_TEXT} border-black/30`
    : `${FINGER_TINT[finger]} border-border/50 text-foreground`;
}

export interface LiveKeyboardProps {
  layout: KeyboardLayout;
  nextChar: string | null;
  lastPress: LastPress | null;
  /** Rings a key that types no character, such as a Shift or the Backspace key. */
  nextCapId?: string | undefined;
}

/** The whole keyboard in finger colours, showing the next key and the last press. */
export function LiveKeyboard({ layout, nextChar, lastPress, nextCapId }: LiveKeyboardProps) {
  const flash = usePressFlash(lastPress);
  const charIndex = charIndexFor(layout);
  const next = nextChar === null ? undefined : charIndex.get(nextChar);
  const flashedCap = flash && charIndex.get(flash.key === "Enter" ? "\n" : flash.key)?.capId;
  // Shift is held by the hand that doesn't type the character.
  const shiftCap =
    next?.shifted && (fingerHand(next.finger) === "left" ? "shift-right" : "shift-left");

  const ringOf = (cap: KeyCap): string => {
    if (flash && cap.id === flashedCap) {
      return `${RING} ${flash.correct ? "ring-signal-green" : "ring-signal-red"}`;
    }
    if (next && cap.id === next.capId) return `${RING} ${FINGER_RING[next.finger]}`;
    return cap.id === shiftCap || cap.id === nextCapId ? `${RING} ring-foreground/60` : "";
  };
  const capClass = (cap: KeyCap): string => {
    const isNext = cap.id === next?.capId;
    return [
      "transition-[background-color,box-shadow,scale] duration-100",
      capFingerClass(cap, charIndex, isNext),
      ringOf(cap),
      isNext ? "scale-104" : "",
    ].join(" ");
  };
  return <KeyGrid layout={layout} size="fill" capClass={capClass} />;
}

/** The last press for as long as it flashes. */
function usePressFlash(lastPress: LastPress | null): LastPress | null {
  const [faded, setFaded] = useState<LastPress | null>(null);
  useEffect(() => {
    if (!lastPress) return;
    const timer = setTimeout(() => setFaded(lastPress), PRESS_FLASH_MS);
    return () => clearTimeout(timer);
  }, [lastPress]);
  return lastPress === faded ? null : lastPress;
}
