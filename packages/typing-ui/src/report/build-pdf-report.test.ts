/*
 * Builds whole reports with the real layout library, and checks the key widths by their numbers.
 */
import { buildSessionAnalysis, type SessionAnalysis, type WeaknessEntry } from "@quillfield/engine";
import pdfMake from "pdfmake/build/pdfmake";
import { expect, test, vi } from "vitest";
import { buildPdfReport } from "./build-pdf-report";
import { capWidth } from "./heatmap-pdf";
import type { ReportMeta } from "./report-meta";

const meta: ReportMeta = {
  wpm: 62.4,
  accuracy: 97,
  mode: "paragraph",
  dateLabel: "2026-03-14",
  rawWpm: 70,
  consistency: null,
  durationSeconds: 27.43,
  characters: { correct: 212, incorrect: 4, extra: 1, uncorrected: 2 },
};
const empty = buildSessionAnalysis([]);
const weak = (unit: string): WeaknessEntry => ({
  unit,
  score: 1,
  avgLatencyMs: 184,
  errorRate: 0.125,
  attempts: 7,
});
/**
 * Units that are blank, special in XML or far wider than a column, each of which has to pass
 * through the layout.
 */
const full: SessionAnalysis = {
  ...empty,
  series: [{ tSeconds: 1, rawWpm: 60, netWpm: 50, hasError: true }],
  weakKeys: [weak(" "), weak("\n"), weak("&"), weak('"'), weak("é")],
  weakBigrams: [weak("<t"), weak(" >"), weak("]]")],
  weakWords: [weak("<script>alert(1)</script>"), weak("a".repeat(300))],
};

test("a failed registration of the fonts doesn't spoil the next report", async () => {
  // Has to run before any other test that builds a report: once the fonts are registered,
  // `addFonts` isn't called again and nothing would throw.
  vi.spyOn(pdfMake, "addFonts").mockImplementationOnce(() => {
    throw new Error("out of memory");
  });
  await expect(buildPdfReport(empty, meta)).rejects.toThrow("out of memory");
  expect((await buildPdfReport(empty, meta)).type).toBe("application/pdf");
});

test("any unit can be printed, and a long label", async () => {
  const file = await buildPdfReport(full, { ...meta, mode: "Text & <label> ".repeat(20) });
  // A PDF file starts with this signature, so five bytes are enough.
  expect(await file.slice(0, 5).text()).toBe("%PDF-");
});

test("keys of every width line up in rows of 508 points", () => {
  // 4 × 6.5 plus 3 gaps of 2 is 32; 60 × 6.5 plus 59 × 2 is 508.
  expect(capWidth(4)).toBe(32);
  expect(capWidth(60)).toBe(508);
});
