/*
 * Covers the ad records from form to display: which days exist, what the form trims and fills in,
 * which rules between fields are reported and where, and how a layout falls back when its image is
 * missing. The form cases start from one valid ad and change a field or two, so the issues come
 * from that change.
 */
import { describe, expect, test } from "vitest";
import { issuesOf } from "../testing/issues-of";
import {
  type ActiveAd,
  AdAssetsBySet,
  AdCreate,
  AdDay,
  AdPatch,
  AdPlacementInput,
  AdSlotInput,
  resolveLayout,
  todayUtc,
} from ".";

// 2024 is a leap year and 2023 isn't. The slashed day gets two messages because the check for a
// real date still runs after the format has failed.
test.each([
  ["2024-02-29", []],
  ["2023-02-29", ["That date does not exist"]],
  ["2024-13-01", ["That date does not exist"]],
  ["2024-00-10", ["That date does not exist"]],
  ["2024-1-5", ["Use a YYYY-MM-DD date"]],
  ["2024/01/05", ["Use a YYYY-MM-DD date", "That date does not exist"]],
])("the day %s is refused for %j", (day, issues) => {
  expect(issuesOf(AdDay, day)).toEqual(issues);
});

describe("the form of an ad", () => {
  // Valid as it stands: the dashboard placement shows an image, as the kind "image" demands, and
  // the slot lasts a single day.
  const ad = {
    kind: "image",
    title: " Title ",
    message: "Message",
    ctaLabel: "Go",
    ctaUrl: "https://example.com",
    slots: [{ startDay: "2024-05-01", endDay: "2024-05-01" }],
    placements: [
      { placement: "academy", layout: "text" },
      { placement: "dashboard", layout: "image-left" },
    ],
  };
  const academy = { placement: "academy", layout: "text" };

  test("comes out trimmed, with the first set of images", () => {
    const parsed = AdCreate.parse(ad);
    expect(parsed.title).toBe("Title");
    expect(parsed.placements[0]?.creativeSet).toBe(1);
  });

  // The three equal placements give two issues, one for each repeat. That patch has no `kind`, so
  // the rule about image ads stays silent.
  test.each([
    [AdCreate, { ...ad, ctaUrl: "http://example.com" }, 1],
    [AdCreate, { ...ad, title: "  " }, 1],
    [AdCreate, { ...ad, slots: [] }, 1],
    [AdPatch, {}, 0],
    [AdPatch, { placements: [academy, academy, academy] }, 2],
  ])("case %# has its issues", (schema, form, count) => {
    expect(issuesOf(schema, form)).toHaveLength(count);
  });

  // Turning the ad into a text ad leaves its second placement on "image-left", hence index 1 in
  // the path.
  test.each([
    [
      AdCreate,
      { ...ad, kind: "text" },
      ["placements.1.layout: A text ad can only use the text layout"],
    ],
    [
      AdCreate,
      { ...ad, placements: [academy] },
      ["placements: An image ad needs at least one placement that shows the image"],
    ],
    [
      AdSlotInput,
      { startDay: "2024-05-02", endDay: "2024-05-01" },
      ["endDay: The end date must be on or after the start date"],
    ],
    [
      AdPlacementInput,
      { placement: "academy", layout: "image-left" },
      ["layout: That layout is not available on this surface"],
    ],
  ])("case %# names the rule it breaks", (schema, form, issues) => {
    expect(issuesOf(schema, form)).toEqual(issues);
  });
});

test("an ad falls back to text where its image is missing", () => {
  const placements: ActiveAd["placements"] = [
    { placement: "dashboard", layout: "image-left", creativeSet: 2 },
  ];
  const image = { hash: "x", mimeType: "image/png", width: 1, height: 1, sizeBytes: 1 } as const;
  // The cast is enough because `resolveLayout` reads nothing but `placements` and `assets`.
  const ad = (assets: ActiveAd["assets"]) => ({ placements, assets }) as ActiveAd;
  expect(resolveLayout(ad({}), "sidebar")).toBeNull();
  // "image-left" needs the square image, and set 2 has only the wide one here.
  expect(resolveLayout(ad({ "2": { wide: image } }), "dashboard")).toBe("text");
  expect(resolveLayout(ad({ "2": { square: image } }), "dashboard")).toBe("image-left");
  expect(AdAssetsBySet.safeParse({ "3": {} }).success).toBe(false);
  expect(todayUtc(new Date("2024-03-10T04:30:00Z"))).toBe("2024-03-10");
});
