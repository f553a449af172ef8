/*
 * Fills its positioned parent with a game's picture. A gradient in the game's theme colours lies
 * at the bottom, then the thumbnail or the theme's drawing, then an inner shadow and four corner
 * marks. It is hidden from assistive technology as a whole, so the title has to be given
 * elsewhere.
 */
import { cn } from "@quillfield/design-system";
import { pickCoverTheme } from "../art/covers";
import type { GameEntry } from "./card-state";

/**
 * Each entry sets two borders and the rounding of the corner where they meet. The strings also
 * serve as React keys, so they must differ.
 */
const CORNERS = [
  "top-3 left-3 rounded-tl-md border-t-2 border-l-2",
  "top-3 right-3 rounded-tr-md border-t-2 border-r-2",
  "bottom-3 left-3 rounded-bl-md border-b-2 border-l-2",
  "right-3 bottom-3 rounded-br-md border-r-2 border-b-2",
];

/** The game's banner, or a drawing for one that has none. */
export function GameCover({ id, thumbnailDataUrl }: Pick<GameEntry, "id" | "thumbnailDataUrl">) {
  const { art, from, to } = pickCoverTheme(id);
  return (
    <div
      aria-hidden="true"
      className="absolute inset-0 grid place-items-center"
      style={{ backgroundImage: `linear-gradient(135deg, ${from}, ${to})` }}
    >
      {thumbnailDataUrl ? (
        <img src={thumbnailDataUrl} alt="" className="size-full object-cover" />
      ) : (
        // Without the canvas's margin, which the banner has already.
        <svg
          viewBox="10 10 140 140"
          aria-hidden="true"
          focusable="false"
          className="h-[72%] w-[40%]"
        >
          {art}
        </svg>
      )}
      <div className="absolute inset-0 shadow-[inset_0_0_4rem_rgb(14_21_38/0.35)]" />
      {CORNERS.map((corner) => (
        <div key={corner} className={cn("absolute size-4 border-white/70", corner)} />
      ))}
    </div>
  );
}
