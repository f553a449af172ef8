/*
 * Turns the event log of one run into a short list of skill scores. The keystrokes are picked out
 * once and handed to each analyzer together with the whole telemetry. An analyzer that answers
 * null leaves no entry in the result, so callers can't count on a fixed length. Reaction time goes
 * back to the full log, since it has to pair keys with the stimuli they answer.
 */
import { mean, stdDevPopulation } from "@quillfield/engine";
import type { SkillScore } from "@quillfield/validators/game-calls";
import type { KeystrokeEvent, RunTelemetry } from "@quillfield/validators/games";

type Figures = Pick<SkillScore, "value" | "sampleSize">;

interface Analyzer extends Pick<SkillScore, "id" | "label" | "unit"> {
  /** Null when the run has too little to say. */
  compute(telemetry: RunTelemetry, keys: readonly KeystrokeEvent[]): Figures | null;
}

const ANALYZERS: readonly Analyzer[] = [
  {
    id: "speed",
    label: "Speed",
    unit: "kpm",
    compute(_telemetry, keys) {
      if (keys.length < 2) return null;
      const span = (keys.at(-1)?.atMs ?? 0) - (keys[0]?.atMs ?? 0);
      // Wrong keys count towards the speed too. 11 keys over 5,000 ms give 11 / 5,000 * 60,000 =
      // 132. Keys that share one timestamp give 0, not Infinity.
      return { value: span > 0 ? (keys.length / span) * 60_000 : 0, sampleSize: keys.length };
    },
  },
  {
    id: "accuracy",
    label: "Accuracy",
    unit: "%",
    compute(_telemetry, keys) {
      if (keys.length === 0) return null;
      const correct = keys.filter((key) => key.correct).length;
      return { value: (correct / keys.length) * 100, sampleSize: keys.length };
    },
  },
  {
    id: "consistency",
    label: "Consistency",
    unit: "cv",
    compute(_telemetry, keys) {
      if (keys.length < 3) return null;
      // Dropping the first key shifts the indexes by one, so keys[index] is the key before. Times
      // 0, 100 and 300 give gaps of 100 and 200: mean 150, deviation 50, value 0.33.
      const gaps = keys.slice(1).map((key, index) => key.atMs - (keys[index]?.atMs ?? 0));
      const average = mean(gaps);
      return {
        value: average > 0 ? stdDevPopulation(gaps) / average : 0,
        sampleSize: keys.length,
      };
    },
  },
  {
    id: "reaction",
    label: "Reaction Time",
    unit: "ms",
    compute(telemetry) {
      const deltas = firstResponseDeltas(telemetry);
      return deltas.length > 0 ? { value: mean(deltas), sampleSize: deltas.length } : null;
    },
  },
];

/** What a run says about its player, by the game's own verdicts. */
export function runAnalyzers(telemetry: RunTelemetry): SkillScore[] {
  const keys = telemetry.events.filter((event) => event.kind === "keystroke");
  return ANALYZERS.flatMap(({ id, label, unit, compute }) => {
    const figures = compute(telemetry, keys);
    return figures ? { id, label, unit, ...figures } : [];
  });
}

/** For each stimulus that got a key, how long after it was shown the first one came. */
export function firstResponseDeltas({ events }: RunTelemetry): number[] {
  const waiting = new Map<string, number>();
  for (const event of events) if (event.kind === "stimulus") waiting.set(event.id, event.shownAtMs);

  const deltas: number[] = [];
  for (const event of events) {
    if (event.kind !== "keystroke" || event.stimulusId === undefined) continue;
    const shownAt = waiting.get(event.stimulusId);
    if (shownAt === undefined) continue;
    // Later keys on the same stimulus find nothing here and are skipped: shown at 100 with keys at
    // 350 and 500, it yields just 250.
    waiting.delete(event.stimulusId);
    deltas.push(event.atMs - shownAt);
  }
  return deltas;
}
