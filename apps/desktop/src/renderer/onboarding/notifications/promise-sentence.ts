/*
 * Builds the sentence that tells when desktop notifications come, joining one clause for each
 * category given.
 */
import {
  LIVE_NOTIFICATION_CATEGORIES,
  type NotificationCategory,
} from "@quillfield/validators/onboarding";

/**
 * Each clause has to read on from "when", with no capital and no full stop.
 */
const PROMISE: Readonly<Record<NotificationCategory, string>> = {
  raceStart: "a race you joined is starting",
  dailyDrill: "your daily drill is ready",
  badge: "you earn a badge",
};

/**
 * British English puts no comma before the final "and".
 */
const list = new Intl.ListFormat("en-GB", { type: "conjunction" });

/** Promises no notification that isn't sent yet. */
export const promiseSentence = (categories = LIVE_NOTIFICATION_CATEGORIES): string =>
  `Get a desktop notification when ${list.format(categories.map((category) => PROMISE[category]))}.`;
