/*
 * Checks that the form's own test of a draft agrees with the service's validator, and that start
 * times read well. The draft helper begins with a valid library race, and each case overrides just
 * the fields it is about. isComplete is tried on both sides of its limits, toCreateInput's result
 * is put through ThrowdownCreateInput, and the schedule texts are compared with the expected
 * wording.
 */
import { ThrowdownCreateInput } from "@quillfield/validators/throwdowns";
import { expect, test } from "vitest";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../time/countdown";
import { formatInstant } from "../time/format-instant";
import { isComplete, newRaceDraft, type RaceDraft, toCreateInput } from "./race-draft";
import { epochMsToLocalInput, formatScheduleEcho, relative } from "./schedule";

/**
 * A whole minute in local time: the date field holds no seconds, so an odd second here would be
 * lost in startingIn and shift the limits.
 */
const now = new Date(2030, 0, 15, 12).getTime();
const selection = { groupId: "tide", language: "de", body: "Die Ebbe" };
const draft = (part: Partial<RaceDraft> = {}): RaceDraft => ({
  ...newRaceDraft("library"),
  title: " Friday ",
  selection,
  ...part,
});
const startingIn = (ms: number) => ({
  startBehaviour: "scheduled" as const,
  startTime: epochMsToLocalInput(now + ms),
});
const lasting = (customMinutes: string) => ({
  mode: "timed" as const,
  duration: "custom",
  customMinutes,
});

// An empty length becomes 0 ms and falls below the minimum; "0.25" gives 15,000 ms, and "30.5"
// gives 1,830,000 ms, above the maximum. The "99" passes because raceDurationOf returns null
// outside timed mode. Trimming leaves U+2800 in place, so RaceTitle has to refuse it by a rule of
// its own.
test.each<[string, Partial<RaceDraft>, boolean]>([
  ["a library text", {}, true],
  ["a blank title", { title: " " }, false],
  ["a title that nobody sees", { title: "\u2800" }, false],
  ["no text", { selection: null }, false],
  ["a text of the service's", { textSource: "ai", selection: null }, true],
  ["a blank text", { textSource: "custom", textBody: "\n" }, false],
  ["no start time", { startBehaviour: "scheduled" }, false],
  ["a start a minute ago", startingIn(-MINUTE_MS), true],
  ["a start two minutes ago", startingIn(-2 * MINUTE_MS), false],
  ["a start in a year", startingIn(365 * DAY_MS), true],
  ["a start in more than a year", startingIn(365 * DAY_MS + MINUTE_MS), false],
  ["15 seconds", lasting("0.25"), true],
  ["no time", lasting(""), false],
  ["more than half an hour", lasting("30.5"), false],
  ["a length that doesn't matter", { ...lasting("99"), mode: "open_join" }, true],
])("a race with %s", (_, part, isOffered) => {
  expect(isComplete(draft(part), now)).toBe(isOffered);
});

test("what is offered is accepted", () => {
  // The stale textBody must lose to the body of the selection.
  const library = ThrowdownCreateInput.parse(toCreateInput(draft({ textBody: "left over" })));
  expect(library).toMatchObject({
    title: "Friday",
    language: "de",
    textBody: "Die Ebbe",
    libraryTextGroupId: "tide",
    scheduledStartAt: null,
    startPolicy: null,
    raceDurationMs: null,
  });
  const timed = toCreateInput(draft({ ...lasting("0.25"), textSource: "ai" }));
  expect(timed).toMatchObject({ language: "en", raceDurationMs: 15_000 });
  expect(ThrowdownCreateInput.safeParse(timed).success).toBe(true);
  expect(timed).not.toHaveProperty("textBody");
});

test("a start time is told in words", () => {
  const times = [59_999, MINUTE_MS, HOUR_MS, 2 * HOUR_MS + MINUTE_MS, DAY_MS, 3 * DAY_MS + HOUR_MS];
  expect(times.map(relative)).toEqual([
    "in under a minute",
    "in 1 minute",
    "in 1 hour",
    "in 2 hours 1 minute",
    "in 1 day",
    "in 3 days 1 hour",
  ]);
  expect(formatScheduleEcho(now, now)).toMatch(/— that time has passed\. Pick a later one\.$/);
  expect(formatScheduleEcho(now + DAY_MS, now)).toBe(
    `Starts ${formatInstant(now + DAY_MS)} · in 1 day`,
  );
});
