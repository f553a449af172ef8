/*
 * Holds the session schemas to what they accept, refuse and fill in. The cases parse plain objects
 * and share no state, so they can run in any order.
 */
import { expect, test } from "vitest";
import { ReplayQuery, SessionIdInput, SessionReview, SessionSummary, SessionSummaryDto } from ".";

test("only an id that the app minted reaches the store", () => {
  // A version 7 UUID, a version 4 one (its third group starts with 4) and a path.
  const ids = [
    "019b3f6e-7c4a-7d1e-8f2a-3b4c5d6e7f80",
    "9b2f3c1e-7c4a-4d1e-8f2a-3b4c5d6e7f80",
    "../logs",
  ];
  const passing = ids.map((sessionId) => SessionIdInput.safeParse({ sessionId }).success);
  expect(passing).toEqual([true, false, false]);
});

test("summaries from older builds read with their defaults", () => {
  const summary = {
    mode: "timed",
    input_policy: "standard",
    language: "en",
    wpm_gross: 50,
    wpm_net: 48,
    accuracy: 97,
    consistency: null,
    duration_seconds: 30,
    total_keystrokes: 130,
    correct_keystrokes: 126,
    error_count: 4,
    uncorrected_errors: 1,
    session_id: "019b3f6e-7c4a-7d1e-8f2a-3b4c5d6e7f80",
    mode_variant: "timed:30",
    text_preview: "the quick",
    local_day: "2026-01-15",
    started_at: 1,
    ended_at: 30_001,
  };
  expect(SessionSummary.parse(summary)).toMatchObject({
    keyboard_layout: "qwerty",
    schema_version: 1,
    is_baseline: false,
    is_certification_attempt: false,
  });
  // The month needs two digits, and 201 characters are one more than a preview may have.
  expect(SessionSummary.safeParse({ ...summary, local_day: "2026-1-15" }).success).toBe(false);
  expect(SessionSummary.safeParse({ ...summary, text_preview: "x".repeat(201) }).success).toBe(
    false,
  );
  // SessionSummaryDto has no defaults, so a stored row must bring both flags itself.
  const stored = { ...summary, is_baseline: false, is_certification_attempt: false };
  const read = SessionSummaryDto.parse({ ...stored, keyboard_layout: "dvorak" });
  // The DTO doesn't name this field; it survives because the object is loose, where a plain one
  // would strip it.
  expect(read.keyboard_layout).toBe("dvorak");
});

test("an empty replay query asks for the newest runs", () => {
  expect(ReplayQuery.parse({})).toEqual({ sort: "newest" });
  expect(ReplayQuery.safeParse({ mode: "unknown" }).success).toBe(false);
});

test("a review without its newer fields reads with them empty", () => {
  // Each text is near its lower bound: the headline has 4 characters of at least 3, the summary 26
  // of at least 20.
  const review = {
    headline: "Good",
    summary: "Twenty characters or more.",
    strengths: [],
    focus: [],
    tip: "",
    trendNote: "",
  };
  const empty = { nextSteps: [], motivation: "", roadmapReason: "" };
  expect(SessionReview.parse(review)).toEqual({ ...review, ...empty });
});
