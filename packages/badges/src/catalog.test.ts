import { expect, test } from "vitest";
import {
  BADGE_CATALOG,
  BADGE_CATEGORIES,
  BADGE_IDS,
  badgeIdsInCategory,
  clampRatio,
  groupThousands,
  isBadgeId,
  toUtcMidnight,
} from ".";

test("the catalog holds the badges of each category in ascending order", () => {
  expect(BADGE_CATEGORIES.flatMap(badgeIdsInCategory)).toEqual(BADGE_IDS);
  const orders = BADGE_IDS.map((id) => BADGE_CATALOG[id].order);
  expect(orders).toEqual(orders.toSorted((a, b) => a - b));
  expect(BADGE_CATALOG.point_scorer.order).toBe(522);
});

test("titles and descriptions fit the cards that show them", () => {
  for (const { title, description } of Object.values(BADGE_CATALOG)) {
    expect(title.length).toBeLessThanOrEqual(18);
    expect(description.length).toBeLessThanOrEqual(52);
    expect(description).not.toMatch(/\.$/);
  }
});

test("names that every object has are no badges", () => {
  expect(["first_gear", "constructor", "toString"].map(isBadgeId)).toEqual([true, false, false]);
});

test("progress is written in whole numbers and drawn from 0 to 1", () => {
  const numbers = [1_234_567, 999, -9876.5, 0.4];
  expect(numbers.map(groupThousands)).toEqual(["1,234,567", "999", "-9,876", "0"]);
  expect([clampRatio(5, 0), clampRatio(15, 10), clampRatio(-3, 10), clampRatio(3, 12)]).toEqual([
    0, 1, 0, 0.25,
  ]);
});

test("only a real day has a midnight", () => {
  expect(toUtcMidnight("2024-02-29")).toBe(Date.UTC(2024, 1, 29));
  for (const day of ["2023-02-29", "2024-2-01", "2024-02-01T00:00", "2024-13-01"]) {
    expect(toUtcMidnight(day)).toBeNull();
  }
});
