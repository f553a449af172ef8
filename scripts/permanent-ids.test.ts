/*
 * Turns the ids in IDS into lines of kind and id, and holds them against the text file beside this
 * test. A line that the code no longer yields fails the test, so a renamed id fails like a removed
 * one. A new id fails only at the snapshot, until an update run writes it.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import {
  AnalyticsControl,
  AnalyticsEvent,
  AnalyticsPage,
  AnalyticsSheet,
  GA4_EVENT_NAMES,
} from "@quillfield/analytics/vocabulary";
import { BADGE_IDS } from "@quillfield/badges/catalog";
import { ALL_SKILLS, INPUT_POLICIES, KEYBOARD_LAYOUTS, SESSION_MODES } from "@quillfield/engine";
import { FLAG_KEYS } from "@quillfield/feature-flags";
import { HELP_DOCS } from "@quillfield/help/documents";
import { AcademyChapterId } from "@quillfield/validators/academy";
import { IPC } from "@quillfield/validators/ipc";
import { preferenceSchemas } from "@quillfield/validators/preferences";
import { expect, test } from "vitest";
import { z } from "zod";

/**
 * An enum also gives a line for each option, so that losing an option is noticed like losing the
 * key.
 */
const preferences = Object.entries(preferenceSchemas).flatMap(([key, schema]) => [
  key,
  ...(schema instanceof z.ZodEnum ? schema.options.map((option) => `${key} ${option}`) : []),
]);

/** What stored data, other versions of the app, the service and collected usage data know. */
const IDS: Record<string, Iterable<string>> = {
  "analytics control": Object.values(AnalyticsControl),
  "analytics event": Object.values(AnalyticsEvent),
  "analytics page": Object.values(AnalyticsPage),
  "analytics sheet": Object.values(AnalyticsSheet),
  badge: BADGE_IDS,
  chapter: AcademyChapterId.options,
  "feature flag": FLAG_KEYS,
  "ga4 event": GA4_EVENT_NAMES,
  "help document": HELP_DOCS.map(({ slug }) => slug),
  "input policy": INPUT_POLICIES,
  ipc: Object.entries(IPC).map(([name, channel]) => `${name} ${channel}`),
  "keyboard layout": KEYBOARD_LAYOUTS,
  preference: preferences,
  "session mode": SESSION_MODES,
  skill: ALL_SKILLS,
};

test("ids that are in use stay as they are, and new ones join them", async () => {
  const file = join(import.meta.dirname, "permanent-ids.txt");
  const ids = Object.entries(IDS).flatMap(([kind, some]) => [...some].map((id) => `${kind} ${id}`));
  // The kind in front keeps equal ids of two kinds apart; a repeat within one kind makes the set
  // smaller.
  expect(new Set(ids).size).toBe(ids.length);
  const known = readFileSync(file, "utf8").trimEnd().split("\n");
  // Comes before the snapshot, so that an update run fails here instead of dropping a lost id from
  // the file.
  expect(
    known.filter((id) => !ids.includes(id)),
    "ids that changed or went",
  ).toEqual([]);
  await expect(
    `${ids.sort().join("\n")}\n`,
    "`npm test -- permanent-ids -u` adds new ids",
  ).toMatchFileSnapshot(file);
});
