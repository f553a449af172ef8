/*
 * Draws a player's initials in a coloured circle that screen readers skip. Letters and colour are
 * both worked out from the name, so nothing has to be stored with a player.
 */
import { signal } from "@quillfield/design-system";

/**
 * The order counts: toneFor picks by index, so adding or moving a tone can recolour players.
 */
export const TONES = [
  signal.blue,
  signal.teal,
  signal.emerald,
  signal.cyan,
  signal.green,
  signal.pink,
] as const;

export function initials(name: string): string {
  const parts = name.trim().split(/\s+/);
  const [first = ""] = parts;
  // A blank name splits into one empty part and ends here.
  if (!first) return "?";
  const last = parts.length > 1 ? (parts.at(-1) ?? "") : "";
  return (first.charAt(0) + last.charAt(0)).toUpperCase();
}

/** The same for the same name everywhere. */
export function toneFor(name: string): string {
  let hash = 0;
  // Math.imul and the | 0 keep the hash a 32-bit integer that can turn negative, hence Math.abs
  // below. Ada gives 65, 2115, then 65662, which leaves 4 when divided by 6: green.
  for (let at = 0; at < name.length; at++) hash = (Math.imul(hash, 31) + name.charCodeAt(at)) | 0;
  return TONES[Math.abs(hash) % TONES.length] ?? TONES[0];
}

interface PlayerMonogramProps {
  name: string;
  /** A length of CSS. */
  size?: string;
}

export function PlayerMonogram({ name, size = "1.75rem" }: PlayerMonogramProps) {
  return (
    <span
      aria-hidden="true"
      className="inline-flex shrink-0 select-none items-center justify-center rounded-full font-semibold text-[0.6875rem] text-[#14181d]"
      style={{ width: size, height: size, backgroundColor: toneFor(name) }}
    >
      {initials(name)}
    </span>
  );
}
