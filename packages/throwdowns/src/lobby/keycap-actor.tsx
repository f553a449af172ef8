import type { CSSProperties, ReactNode } from "react";
import "./keycap-actor.css";
import { playerHue } from "./player";

interface KeycapActorProps {
  userId: string;
  displayName: string;
  /** What the cap bears in place of the name's first letter. */
  legend?: string;
  /** Stands above the figure. */
  tag?: ReactNode;
  motion?: "walk" | "idle" | "still";
  /** Stops wherever it is. */
  frozen?: boolean;
  pressed?: boolean;
  dimmed?: boolean;
  size?: "md" | "sm";
}

/** A player as a key cap on legs, in the player's colour and out of step with all others. */
export function KeycapActor({
  userId,
  displayName,
  legend,
  tag,
  motion = "still",
  frozen = false,
  pressed = false,
  dimmed = false,
  size = "md",
}: KeycapActorProps) {
  const glyph = legend ?? [...displayName.trim()][0]?.toUpperCase() ?? "?";
  return (
    <div
      className="keycap-actor flex flex-col items-center gap-2"
      data-motion={motion}
      data-frozen={frozen}
      style={gaitOf(playerHue(userId), size)}
    >
      {tag}
      <div
        aria-hidden="true"
        className="keycap"
        data-size={size}
        data-pressed={pressed}
        data-dimmed={dimmed}
      >
        <div className="keycap-body">
          <div className="keycap-skirt">
            <div className="keycap-face">{glyph}</div>
          </div>
        </div>
        <div className="keycap-legs">
          <i />
          <i />
        </div>
      </div>
    </div>
  );
}

function gaitOf(hue: number, size: "md" | "sm"): CSSProperties {
  const range = size === "md" ? 14 + (hue % 4) * 3 : 6 + (hue % 4) * 2;
  return {
    "--hue": hue,
    "--walk": `${1500 + (hue % 7) * 130}ms`,
    "--step": `${380 + (hue % 5) * 50}ms`,
    "--idle": `${1700 + (hue % 5) * 180}ms`,
    // Negative: everybody is on the way already.
    "--offset": `${(hue % 11) * -190}ms`,
    "--range": `${range}px`,
  } as CSSProperties;
}
