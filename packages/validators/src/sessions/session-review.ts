import { z } from "zod";

export const SessionReviewStatus = z.enum(["none", "pending", "ready", "failed"]);
export type SessionReviewStatus = z.infer<typeof SessionReviewStatus>;

export const SessionReviewFocus = z.object({
  target: z.string().min(1).max(40),
  why: z.string().min(1).max(220),
});
export type SessionReviewFocus = z.infer<typeof SessionReviewFocus>;

export const SessionReview = z.object({
  headline: z.string().min(3).max(120),
  summary: z.string().min(20).max(900),
  strengths: z.array(z.string().max(160)).max(3),
  focus: z.array(SessionReviewFocus).max(3),
  nextSteps: z.array(z.string().max(180)).max(3).default([]),
  tip: z.string().max(280),
  motivation: z.string().max(280).default(""),
  roadmapReason: z.string().max(240).default(""),
  trendNote: z.string().max(220),
});
export type SessionReview = z.infer<typeof SessionReview>;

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

export const SessionAiReviewResult = z.discriminatedUnion("ok", [
  SessionAiReviewResponse.extend({ ok: z.literal(true) }),
  z.object({
    ok: z.literal(false),
    code: SessionAiReviewCode,
    retryAfterMs: z.number().optional(),
  }),
]);
export type SessionAiReviewResult = z.infer<typeof SessionAiReviewResult>;
