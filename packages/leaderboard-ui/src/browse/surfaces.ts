/**
 * Class lists for the card grid and for one card's surface.
 */
export const CARD_GRID =
  "grid @3xl:grid-cols-2 @5xl:grid-cols-3 @7xl:grid-cols-4 grid-cols-1 gap-4";

export const CARD_SURFACE =
  "flex min-h-52 w-full flex-col items-start gap-3 rounded-xl border bg-card p-5";
