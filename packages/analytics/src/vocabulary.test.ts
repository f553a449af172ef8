/*
 * Pins down the shared vocabulary: how ids and their keys correspond, which events count as
 * selects, what the id guards accept, and how profile and operating system are derived. The
 * expected lists are written out in order, so a new select event needs a change here too.
 */
import { describe, expect, test } from "vitest";
import {
  AnalyticsControl,
  AnalyticsEvent,
  AnalyticsPage,
  AnalyticsSheet,
  deriveProfile,
  EVENT_INTERACTION,
  isKnownControl,
  isKnownSheet,
  osFromNodePlatform,
} from "./vocabulary";

/**
 * Changes only the first letter of each word: "dialog_close" becomes "DialogClose".
 */
const pascalCase = (id: string) =>
  id
    .split("_")
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join("");

describe("the vocabulary", () => {
  test.each([
    ["controls", AnalyticsControl],
    ["events", AnalyticsEvent],
    ["sheets", AnalyticsSheet],
    ["pages", AnalyticsPage],
  ])("%s are named after their ids", (_, table) => {
    // Compares position by position, so a key that strays from its id fails the table it belongs
    // to.
    expect(Object.keys(table)).toEqual(Object.values(table).map(pascalCase));
  });

  test("only events of a control's own tap count as selects", () => {
    const selects = Object.entries(EVENT_INTERACTION).filter(([, kind]) => kind === "select");
    expect(selects.map(([event]) => event)).toEqual([
      "signed_out",
      "settings_opened",
      "ad_cta_clicked",
    ]);
  });

  test("knows its own ids alone", () => {
    // Near misses of one real id show that the guard doesn't normalise spelling. "settings" is a
    // sheet's id, not a control's, and missing attributes arrive as null.
    const controls = ["dialog_close", "dialog-close", "DialogClose", "settings", null, undefined];
    expect(controls.map(isKnownControl)).toEqual([true, false, false, false, false, false]);
    expect(["settings", "dialog_close", null].map(isKnownSheet)).toEqual([true, false, false]);
  });
});

// Without an active organisation the role is ignored, even "owner". Inside one, a missing role
// gets the lesser profile.
test.each([
  [null, "owner", "personal"],
  ["org", "owner", "org_admin"],
  ["org", "admin", "org_admin"],
  ["org", "member", "org_member"],
  ["org", undefined, "org_member"],
] as const)("organisation %s with role %s is %s", (activeOrganizationId, orgRole, profile) => {
  expect(deriveProfile({ activeOrganizationId, orgRole })).toBe(profile);
});

test("osFromNodePlatform names the three desktop systems", () => {
  // Matching is case-sensitive, and an unlisted platform gives null rather than a guess.
  const platforms = ["darwin", "win32", "linux", "freebsd", "", "Darwin"];
  expect(platforms.map(osFromNodePlatform)).toEqual([
    "macos",
    "windows",
    "linux",
    null,
    null,
    null,
  ]);
});
