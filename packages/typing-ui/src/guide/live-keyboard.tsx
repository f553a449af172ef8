import type { KeyboardLayout } from "@quillfield/engine";
import { memo, useEffect, useState } from "react";
import { type CharIndex, charIndexFor } from "../keyboard/char-index";
import { isChromeCap, type KeyCap } from "../keyboard/key-cap";
import { KeyGrid } from "../keyboard/key-grid";
import { capsFor } from "../keyboard/key-rows";
import type { LastPress } from "../store/typing-state";
import { FINGER_FILL, FINGER_RING, FINGER_TINT, type FingerId, fingerHand } from "./fingers";
import { type KeyMark, KeyMarks } from "./key-marks";

const PRESS_FLASH_MS = 180;
const MUTED = "border-border/50 bg-muted/30 text-muted-foreground";

/** The look of a key by the finger that types it, at rest or as the next key. */
export function capFingerClass(cap: KeyCap, charIndex: CharIndex, isNext: boolean): string {
  const finger = charIndex.get(cap.sources[0] ?? "")?.finger;
  if (isChromeCap(cap) || !finger) return MUTED;
  return isNext
    ? `${FINGER_FILL[finger]} border-black/30`
    : `${FINGER_TINT[finger]} border-border/50 text-foreground`;
}

export interface LiveKeyboardProps {
  layout: KeyboardLayout;
  nextChar: string | null;
  lastPress: LastPress | null;
  /** Keys that type no character, to be shown by their fingers: a Shift, the Backspace key. */
  controlKeys?: ReadonlyMap<string, FingerId> | undefined;
}

/** The whole keyboard in finger colours, showing the next key and the last press. */
export const LiveKeyboard = memo(function LiveKeyboard({
  layout,
  nextChar,
  lastPress,
  controlKeys,
}: LiveKeyboardProps) {
  const flash = usePressFlash(lastPress);
  const charIndex = charIndexFor(layout);
  const next = nextChar === null ? undefined : charIndex.get(nextChar);
  const flashedCap = flash && charIndex.get(flash.key === "Enter" ? "\n" : flash.key)?.capId;
  // Shift is held by the hand that doesn't type the character.
  const shiftCap =
    next?.shifted && (fingerHand(next.finger) === "left" ? "shift-right" : "shift-left");

  const marks: KeyMark[] = [];
  const flashes: KeyMark[] = [];
  for (const cap of capsFor(layout)) {
    const isNext = cap.id === next?.capId;
    if (isNext || cap.id === shiftCap) {
      const ring = isNext ? `scale-104 ${FINGER_RING[next.finger]}` : "ring-foreground/60";
      marks.push({ cap, look: `${capFingerClass(cap, charIndex, true)} ${ring}` });
    }
    const finger = controlKeys?.get(cap.id);
    if (finger) {
      const look = `${FINGER_FILL[finger]} border-black/30 ${FINGER_RING[finger]}`;
      marks.push({ cap, look });
    }
    if (flash && cap.id === flashedCap) {
      const ring = flash.correct ? "ring-signal-green" : "ring-signal-red";
      const size = isNext ? "scale-104" : "";
      flashes.push({ cap, look: `border-transparent text-transparent ${ring} ${size}` });
    }
  }
  return (
    <div className="relative">
      <RestingKeys layout={layout} />
      <KeyMarks key={`marks ${layout}`} layout={layout} marks={marks} />
      <KeyMarks key={`flashes ${layout}`} layout={layout} marks={flashes} />
    </div>
  );
});

const RestingKeys = memo(function RestingKeys({ layout }: { layout: KeyboardLayout }) {
  const charIndex = charIndexFor(layout);
  const capClass = (cap: KeyCap) => capFingerClass(cap, charIndex, false);
  return <KeyGrid layout={layout} size="fill" capClass={capClass} />;
});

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
