/** The size that the screens are designed for. */
export const STAGE = { width: 1200, height: 720 };
const LARGEST_SCALE = 1.3;

/** How large the stage can be drawn in a window. */
export function stageScale({ width, height }: { width: number; height: number }): number {
  // A window that is still opening may have no size yet.
  if (!(width > 0 && height > 0)) return LARGEST_SCALE;
  return Math.min(width / STAGE.width, height / STAGE.height, LARGEST_SCALE);
}
