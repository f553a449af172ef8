import type { ScreenId } from "@quillfield/app-state";
import { defaultSnapshot } from "@quillfield/feature-flags";
import { expect, test } from "vitest";
import { visibleNavSections } from "./nav-sections";
import { SCREENS, screenTitle } from "./screens";

test("the rail offers what is built and allowed, and no empty section", () => {
  const screens = { ...SCREENS };
  const built: readonly ScreenId[] = ["replays", "games", "library", "help", "help-doc"];
  for (const id of Object.keys(screens) as ScreenId[]) {
    screens[id] = { ...screens[id], Content: built.includes(id) ? () => null : undefined };
  }
  const offered = (isGamesAvailable: boolean) =>
    visibleNavSections({ ...defaultSnapshot(), isGamesAvailable }, screens).map(
      ({ label, items }) => [label, ...items.map(({ id }) => id)],
    );
  expect(offered(true)).toEqual([
    ["Overview", "replays"],
    ["Practice", "games", "library"],
    ["Support", "help"],
  ]);
  expect(offered(false)[1]).toEqual(["Practice", "library"]);
});

test.each<[ScreenId, string]>([
  ["replay-viewer", "Replays"],
  ["roadmap-history", "Roadmap"],
  ["help-doc", "Help"],
  ["throwdowns", "Leagues & Throwdowns"],
])("%s is titled %s", (screen, title) => {
  expect(screenTitle(screen)).toBe(title);
});
