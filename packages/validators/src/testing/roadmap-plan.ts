import { randomUUID } from "node:crypto";
import type { RoadmapDrillView, RoadmapView } from "../roadmap";

/** A day of a plan as the service answers it. */
export const planDrill = (changes: Partial<RoadmapDrillView> = {}): RoadmapDrillView => ({
  id: randomUUID(),
  week: 1,
  day: 1,
  title: "The way to “b”",
  skills: ["left_index"],
  minutes: 5,
  instructions: "Curl the finger.",
  passage: "bob",
  passageStatus: "ready",
  completedAt: null,
  passWpm: 30,
  passAccuracy: 90,
  ...changes,
});

/** A plan as the service answers it, a day for each drill. */
export const plan = (
  drills: RoadmapDrillView[],
  changes: Partial<RoadmapView> = {},
): RoadmapView => ({
  id: randomUUID(),
  roadmapSessionId: randomUUID(),
  status: "active",
  title: "Four weeks for “b”",
  overview: "",
  weeks: [{ week: 1, theme: "Aim", goal: "Hit it" }],
  targets: { netWpm: 40, accuracy: 96 },
  language: "en",
  keyboardLayout: "qwerty",
  createdAt: 1_000,
  drills: drills.map((drill, index) => ({ ...drill, day: index + 1 })),
  progress: { done: 0, total: drills.length, currentWeek: 1 },
  ...changes,
});
