/*
 * Pins down which races, changes, join codes and server frames the schemas accept, and the wording
 * of most refusals. The clock is frozen for every test, because the limits on a start time are
 * measured from the current time and could not be hit to the millisecond otherwise. Most cases are
 * tables that pair an input with the full list of issues expected, where an empty list means that
 * it passes.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { issuesOf } from "../testing/issues-of";
import {
  MAX_SCHEDULE_AHEAD_MS,
  SCHEDULE_TOLERANCE_MS,
  ThrowdownCreate,
  ThrowdownJoinCode,
  ThrowdownPatch,
  ThrowdownServerMessage,
} from ".";

/**
 * Months count from 0, so this is in January. The schemas read the same instant through
 * `Date.now()`.
 */
const now = Date.UTC(2026, 0, 15);
beforeEach(() => {
  vi.useFakeTimers({ now });
});
// Gives back the real clock, so that the frozen one doesn't outlast its test.
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Valid as it stands, so any issue in a case below comes from what that case adds or overrides.
 */
const race = { title: "Friday", textSource: "custom", textBody: "some words" };
/**
 * Leaves out the start time on purpose: each case that uses it supplies its own.
 */
const scheduled = { ...race, startBehaviour: "scheduled", startPolicy: "exact" };

describe("ThrowdownCreate", () => {
  test("fills in the defaults and answers the sanitised text", () => {
    // `libraryTextGroupId` has no default, so it is missing from the result, unlike `leagueId`,
    // which becomes null.
    expect(ThrowdownCreate.parse({ ...race, textBody: " “So”… " })).toEqual({
      ...race,
      textBody: '"So"...',
      language: "en",
      maxPlayers: 4,
      attempts: 1,
      isPublic: false,
      startBehaviour: "manual",
      scheduledStartAt: null,
      startPolicy: null,
      mode: "wait_for_all",
      raceDurationMs: null,
      leagueId: null,
    });
  });

  // Limits are tested in pairs, the last value that passes and the first that doesn't: 15,000 and
  // 14,999, or 1,800,000 and 1,800,001. The order of issues counts too: those about the start come
  // before those about the mode, as the checks run in that order.
  test.each([
    [{ title: "x", textSource: "ai", prompt: "cats" }, []],
    [{ title: "x", textSource: "custom" }, ["textBody is required for library/custom sources"]],
    [{ ...race, mode: "timed" }, ["raceDurationMs: A timed race requires a duration"]],
    [{ ...race, mode: "timed", raceDurationMs: 14_999 }, ["raceDurationMs: The race is too short"]],
    [{ ...race, mode: "timed", raceDurationMs: 15_000 }, []],
    [{ ...race, mode: "timed", raceDurationMs: 1_800_000 }, []],
    [
      { ...race, mode: "timed", raceDurationMs: 1_800_001 },
      ["raceDurationMs: The race is too long"],
    ],
    [
      { ...race, mode: "open_join", raceDurationMs: 60_000 },
      ["raceDurationMs: Only a timed race can carry a duration"],
    ],
    [
      { ...race, startPolicy: "exact" },
      ["startPolicy: Only a scheduled race can carry a start policy"],
    ],
    [
      { ...race, startBehaviour: "scheduled", mode: "timed" },
      [
        "scheduledStartAt: A scheduled race requires a start time",
        "startPolicy: A scheduled race requires a start policy",
        "raceDurationMs: A timed race requires a duration",
      ],
    ],
    [{ ...scheduled, scheduledStartAt: now - SCHEDULE_TOLERANCE_MS }, []],
    [
      { ...scheduled, scheduledStartAt: now - SCHEDULE_TOLERANCE_MS - 1 },
      ["scheduledStartAt: The start time is in the past"],
    ],
    [{ ...scheduled, scheduledStartAt: now + MAX_SCHEDULE_AHEAD_MS }, []],
    [
      { ...scheduled, scheduledStartAt: now + MAX_SCHEDULE_AHEAD_MS + 1 },
      ["scheduledStartAt: The start time is too far in the future"],
    ],
    [
      { ...race, textBody: "\u200b" },
      ["textBody: Text is empty once unsupported formatting characters are removed"],
    ],
  ])("%j is refused for %j", (request, issues) => {
    expect(issuesOf(ThrowdownCreate, request)).toEqual(issues);
  });

  test("reports a broken bound and an untypeable character together", () => {
    // A broken bound such as the empty title doesn't keep the later checks from running, so a user
    // learns of both problems at once. The title's issue comes first, which is why the text's is
    // looked for at index 1.
    const issues = issuesOf(ThrowdownCreate, { ...race, title: "", textBody: "go 🚀" });
    expect(issues).toHaveLength(2);
    expect(issues[1]).toContain("textBody: Text contains characters");
  });
});

// Without defaults, an absent field reaches the rules as undefined. So `{ mode: "wait_for_all" }`
// is refused here, although a new race with the same mode passes.
test.each([
  [{ title: "New name" }, []],
  [
    { scheduledStartAt: 1 },
    ["startBehaviour: startBehaviour is required when changing scheduledStartAt or startPolicy"],
  ],
  [
    { startBehaviour: "manual" },
    [
      "scheduledStartAt: Leaving scheduled requires scheduledStartAt: null",
      "startPolicy: Leaving scheduled requires startPolicy: null",
    ],
  ],
  [{ raceDurationMs: null }, ["mode: mode is required when changing raceDurationMs"]],
  [{ mode: "wait_for_all" }, ["raceDurationMs: Leaving timed requires raceDurationMs: null"]],
])("a change of %j is refused for %j", (change, issues) => {
  expect(issuesOf(ThrowdownPatch, change)).toEqual(issues);
});

test("a join code has no characters that look alike", () => {
  // Each of the others breaks one rule: lower case, a 1, an O, no hyphen, a character too many,
  // and a trailing newline, which `$` doesn't overlook in JavaScript.
  const codes = ["ABC-234", "abc-234", "AB1-234", "ABO-234", "ABC234", "ABC-2345", "ABC-234\n"];
  expect(codes.filter((code) => ThrowdownJoinCode.safeParse(code).success)).toEqual(["ABC-234"]);
});

test("frames of an older room and unknown reasons pass", () => {
  // Has neither `attemptsUsed` nor `completion`, so it fails as soon as one of them stops being
  // optional.
  const standing = { userId: "u", displayName: "U", finishRank: null, wpm: 0, accuracy: null };
  const frames = [
    { type: "results", standings: [standing] },
    { type: "cancelled", reason: "a_new_reason" },
    { type: "player_attempt", userId: "u", attemptsUsed: 0, wpm: 1, accuracy: 1, bestWpm: 1 },
    { type: "from_the_future" },
  ];
  // The third frame fails because `attemptsUsed` must be above 0, the last because its type is not
  // in the union.
  const passing = frames.map((frame) => ThrowdownServerMessage.safeParse(frame).success);
  expect(passing).toEqual([true, true, false, false]);
});
