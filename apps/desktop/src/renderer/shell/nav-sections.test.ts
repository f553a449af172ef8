/*
 * Checks how the screen table and the flags turn into the rail's sections, and which title the
 * header gets for a screen.
 */
import type { ScreenId } from "@quillfield/app-state";
import { defaultSnapshot } from "@quillfield/feature-flags";
import { expect, test } from "vitest";
import { visibleNavSections } from "./nav-sections";
import { SCREENS, screenTitle } from "./screens";

test("the rail offers what has a row and is allowed, and no empty section", () => {
  // Strips the rows of all but three screens, so that a new screen in the rail doesn't break the
  // expectations. Entries are replaced in a copy, which leaves the shared table as it was.
  const screens = { ...SCREENS };
  const listed: readonly ScreenId[] = ["replays", "games", "help"];
  for (const id of Object.keys(screens) as ScreenId[]) {
    if (!listed.includes(id)) screens[id] = { ...screens[id], rail: undefined };
  }
  const offered = (isGamesAvailable: boolean) =>
    visibleNavSections({ ...defaultSnapshot(), isGamesAvailable }, screens).map(
      ({ label, items }) => [label, ...items.map(({ id }) => id)],
    );
  expect(offered(true)).toEqual([
    ["Overview", "replays"],
    ["Practice", "games"],
    ["Support", "help"],
  ]);
  // Games is the last row left under Practice, so its heading goes too.
  expect(offered(false)).toEqual([
    ["Overview", "replays"],
    ["Support", "help"],
  ]);
});

test.each<[ScreenId, string]>([
  ["replay-viewer", "Replays"],
  ["roadmap-history", "Roadmap"],
  ["help-doc", "Help"],
  ["throwdowns", "Leagues & Throwdowns"],
])("%s is titled %s", (screen, title) => {
  expect(screenTitle(screen)).toBe(title);
});
