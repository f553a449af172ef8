import type { ScreenId } from "@quillfield/app-state";
import { expect, test } from "vitest";
import { NAV_SECTIONS, screenTitle, visibleNavSections } from "./nav-sections";

test("the rail offers what is built and allowed, and no empty section", () => {
  const built: ScreenId[] = ["replays", "games", "library", "help"];
  const offered = (isGamesAvailable: boolean) =>
    visibleNavSections(NAV_SECTIONS, { isGamesAvailable }, (id) => built.includes(id)).map(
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
