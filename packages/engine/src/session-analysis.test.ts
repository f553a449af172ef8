/*
 * Checks the analysis of a single run, from typed text to the stored form and back, and the
 * scoring of heatmap cells. Most cases type a text without errors through a real session and
 * analyse its log; the heatmap case builds its units by hand.
 */
import { describe, expect, test } from "vitest";
import { buildHeatmap } from "./heatmap";
import { buildSessionAnalysis, SessionAnalysisSchema } from "./session-analysis";
import { typeRun } from "./testing/log-fixture";
import { addLatency, emptyUnit } from "./unit-stats";

/**
 * One key every 100 ms, each as the text asks for it.
 */
const typed = (text: string) =>
  typeRun(
    { sourceText: text },
    [...text].map((key, index) => [key, index * 100]),
  ).getResult().log;

describe("buildSessionAnalysis", () => {
  test("words that are names of built-in properties are ordinary words, also once stored", () => {
    const words = ["constructor", "__proto__", "toString", "hasOwnProperty"];
    const analysis = buildSessionAnalysis(typed(`${words.join(" ")} __proto__ __proto__`));
    const stored = SessionAnalysisSchema.parse(JSON.parse(JSON.stringify(analysis)));

    expect(stored).toEqual(analysis);
    expect(Object.keys(stored.words)).toEqual(words);
    // Attempts count letters, not words: `__proto__` has 9 and is typed three times, which makes
    // 27.
    expect(words.map((word) => stored.words[word]?.attempts)).toEqual([11, 27, 8, 14]);
    // A plain object would give its inherited method here.
    expect(stored.words.valueOf).toBeUndefined();
  });

  test("ranks units from three attempts on and keeps a cell for every key", () => {
    const analysis = buildSessionAnalysis(typed("aab aab"));
    // `a` is typed four times, `b` twice and the space once, so only `a` reaches the minimum of
    // three. The heatmap has no such minimum.
    expect(analysis.weakKeys.map((entry) => entry.unit)).toEqual(["a"]);
    expect(Object.keys(analysis.heatmap).sort()).toEqual([" ", "a", "b"]);
  });

  test("refuses a stored unit that is broken, naming its place", () => {
    const analysis = buildSessionAnalysis(typed("ab"));
    const broken = { ...analysis, words: { ab: { attempts: "2" } } };
    const result = SessionAnalysisSchema.safeParse(broken);
    expect(result.error?.issues[0]?.path).toEqual(["words", "ab", "attempts"]);
    expect(SessionAnalysisSchema.safeParse({ ...analysis, keys: [] }).success).toBe(false);
  });
});

describe("buildHeatmap", () => {
  test("measures each key against the worst of the run", () => {
    const a = { ...emptyUnit(), attempts: 4, errors: 2 };
    const b = { ...emptyUnit(), attempts: 4, errors: 1 };
    addLatency(a, 400);
    addLatency(b, 100);
    const heatmap = buildHeatmap({ a, b });
    // `a` is worst in both errors and latency. `b` has half its error rate and a quarter of its
    // latency, and 0.375 is the mean of 0.5 and 0.25.
    expect([heatmap.a?.score, heatmap.b?.score]).toEqual([1, 0.375]);
  });
});
