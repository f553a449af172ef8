/*
 * Checks what a surface gets out of an ad snapshot: the image of its own creative set, text in its
 * place, or nothing at all. The cases share one snapshot and spread it to replace a single field,
 * so none of them changes it for the others.
 */
import type { AdPlacement, AdSnapshot } from "@quillfield/validators/ads";
import { expect, test } from "vitest";
import { selectAdFor } from "./select-ad-for";

const image = { hash: "h", mimeType: "image/png", width: 1, height: 1, sizeBytes: 1 } as const;

/**
 * The dashboard's set is 2 while the first image belongs to set 1, so a lookup that ignored the
 * set would give "data:one".
 */
const snapshot = {
  ad: {
    placements: [
      { placement: "dashboard", layout: "image-left", creativeSet: 2 },
      { placement: "sidebar", layout: "image-top", creativeSet: 1 },
    ],
    assets: { "1": { square: image }, "2": { square: image } },
  },
  imageDataUrl: { "1:square": "data:one", "2:square": "data:two" },
  fetchedDay: "2026-01-01",
} as unknown as AdSnapshot;

test.each<[string, AdSnapshot, AdPlacement, unknown]>([
  ["its own set's image", snapshot, "dashboard", { layout: "image-left", imageSrc: "data:two" }],
  [
    "text while the image is missing",
    { ...snapshot, imageDataUrl: { "1:square": "data:one" } },
    "dashboard",
    { layout: "text", imageSrc: null },
  ],
  ["text without a fitting creative", snapshot, "sidebar", { layout: "text", imageSrc: null }],
])("an ad shows %s", (_name, snapshot, placement, expected) => {
  expect(selectAdFor(snapshot, placement)).toMatchObject(expected as object);
});

// Null comes about in two ways: without an ad no layout is looked up, and with one the unknown
// surface resolves to no layout.
test("no ad, or none for the surface, shows nothing", () => {
  expect(selectAdFor({ ...snapshot, ad: null }, "dashboard")).toBeNull();
  expect(selectAdFor(snapshot, "elsewhere" as AdPlacement)).toBeNull();
});
