/*
 * Describes a written review of a session and the answer that carries it. The answer splits on
 * `ok`: success holds a status, a review and a time, failure a code and perhaps a wait in
 * milliseconds.
 */
import { z } from "zod";
import { boundedText } from "../fields";

export const SessionReviewStatus = z.enum(["none", "pending", "ready", "failed"]);
export type SessionReviewStatus = z.infer<typeof SessionReviewStatus>;

export const SessionReviewFocus = z.object({
  target: boundedText(1, 40),
  why: boundedText(1, 220),
});
export type SessionReviewFocus = z.infer<typeof SessionReviewFocus>;

/**
 * Fields with a default may be missing and read as empty. `tip` and `trendNote` may be empty too,
 * but must be there.
 */
export const SessionReview = z.object({
  headline: boundedText(3, 120),
  summary: boundedText(20, 900),
  strengths: z.array(boundedText(0, 160)).max(3),
  focus: z.array(SessionReviewFocus).max(3),
  nextSteps: z.array(boundedText(0, 180)).max(3).default([]),
  tip: boundedText(0, 280),
  motivation: boundedText(0, 280).default(""),
  roadmapReason: boundedText(0, 240).default(""),
  trendNote: boundedText(0, 220),
});
export type SessionReview = z.infer<typeof SessionReview>;

/**
 * Nothing ties `review` to `status`, so a reader has to check it for null even at "ready".
 */
export const SessionAiReviewResponse = z.object({
  status: SessionReviewStatus,
  review: SessionReview.nullable(),
  generatedAt: z.number().nullable(),
});
export type SessionAiReviewResponse = z.infer<typeof SessionAiReviewResponse>;

export const SessionAiReviewCode = z.enum([
  "not_found",
  "not_reviewable",
  "too_many_attempts",
  "rate_limited",
  "signed_out",
  "session_missing",
  "sync_failed",
  "bad_input",
  "network",
]);
export type SessionAiReviewCode = z.infer<typeof SessionAiReviewCode>;

/**
 * `ok` tells of the call, `status` of the review: "failed" can arrive with `ok` true.
 */
export const SessionAiReviewResult = z.discriminatedUnion("ok", [
  SessionAiReviewResponse.extend({ ok: z.literal(true) }),
  z.object({
    ok: z.literal(false),
    code: SessionAiReviewCode,
    retryAfterMs: z.number().optional(),
  }),
]);
export type SessionAiReviewResult = z.infer<typeof SessionAiReviewResult>;
