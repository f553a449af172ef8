/*
 * Turns the screen table into the rail's grouped rows, leaving out screens that have no row or
 * whose flag is off.
 */
import type { ScreenId } from "@quillfield/app-state";
import type { FeatureFlagSnapshot } from "@quillfield/feature-flags";
import { isOffered, SCREENS, type ScreenRecord } from "./screens";

type NavItem = NonNullable<ScreenRecord["rail"]> & { id: ScreenId };

export interface NavSection {
  label: string;
  items: readonly NavItem[];
}

/** The rail's sections with the screens that the flags allow; none is empty. */
export function visibleNavSections(
  flags: FeatureFlagSnapshot,
  screens: Readonly<Record<ScreenId, ScreenRecord>> = SCREENS,
): readonly NavSection[] {
  const items = (Object.keys(screens) as ScreenId[]).flatMap((id): NavItem[] => {
    const { rail } = screens[id];
    return rail && isOffered(screens[id], flags) ? [{ id, ...rail }] : [];
  });
  // Sections come in the order of their first row, and later rows of the same section join it even
  // if others stand between.
  return [...Map.groupBy(items, ({ section }) => section)].map(([label, items]) => ({
    label,
    items,
  }));
}
