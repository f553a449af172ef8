import { expect, test } from "vitest";
import { readClock, segments } from "./timeline-bands";

const bandsOf = (...times: string[]) => segments(times.map((time) => ({ time })));

test("gives each band its share of the session, whatever dash its times use", () => {
  const bands = bandsOf("0:00–0:30", "0:30 — 3:00", "3:00-20:00");
  expect(bands.map(({ fraction }) => fraction * 1200)).toEqual([30, 150, 1020]);
  expect(readClock(bands.at(-1)?.end ?? 0)).toBe("20:00");
  expect(readClock(30)).toBe("0:30");
});

test.each([
  [[], "a timeline with no items"],
  [["0:00–1:00–2:00"], 'not an m:ss–m:ss range: "0:00–1:00–2:00"'],
  [["0:00 – 0:60"], 'not an m:ss time: " 0:60"'],
  [["0:00–1:5"], 'not an m:ss time: "1:5"'],
  [["0:30–0:30"], 'a band that ends before it starts: "0:30–0:30"'],
  [["0:10–0:30"], '"0:10–0:30" leaves a gap: the band before it ended at 0s'],
  [["0:00–1:00", "0:50–2:00"], '"0:50–2:00" leaves a gap: the band before it ended at 60s'],
])("refuses %j", (times, message) => {
  expect(() => bandsOf(...times)).toThrow(new Error(message));
});
