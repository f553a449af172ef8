/*
 * These tests tie the drawings to the style sheet that colours them. Medals are rendered to static
 * markup, then their class names, glyphs and exported form are compared with what medalStyles,
 * badgeGlyph and buildMedalSvg give. A class without a rule or a repeated drawing fails here.
 */
import { BADGE_CATALOG, BADGE_IDS, type BadgeId } from "@quillfield/badges";
import { renderToStaticMarkup } from "react-dom/server";
import { expect, test } from "vitest";
import { badgeGlyph, FALLBACK_GLYPH } from "./badge-glyph";
import { BadgeMedallion } from "./badge-medallion";
import { earnedColors, medalStyles } from "./medal-styles";
import { buildMedalSvg } from "./medal-svg";
import { alpha, tint } from "./tones";

/**
 * Starts at the svg, because the component renders a style element beside it and buildMedalSvg
 * expects the root tag first.
 */
const draw = (badgeId: BadgeId, earned: boolean) => {
  const { category } = BADGE_CATALOG[badgeId];
  const html = renderToStaticMarkup(
    <BadgeMedallion badgeId={badgeId} category={category} earned={earned} />,
  );
  return html.slice(html.indexOf("<svg"));
};

// A shape without a class counts as "none", which has no rule, so it fails too.
test("every shape of a medal has a rule that paints it", () => {
  const styles = medalStyles(earnedColors("blue"));
  for (const badgeId of BADGE_IDS) {
    const shapes = draw(badgeId, true).match(/<(?:path|circle|rect|polygon|text)[^>]*>/g) ?? [];
    for (const shape of shapes) {
      const [, classes = "none"] = shape.match(/class="([^"]*)"/) ?? [];
      for (const name of classes.split(" ")) expect(styles, shape).toContain(`.${name}{`);
    }
  }
});

// "constructor" is inherited by plain objects, so a bare lookup would find a function instead of
// the fallback.
test("no two badges have the same drawing", () => {
  const drawings = BADGE_IDS.map((id) => renderToStaticMarkup(badgeGlyph(id)));
  expect(new Set(drawings).size).toBe(BADGE_IDS.length);
  expect(badgeGlyph("constructor")).toBe(FALLBACK_GLYPH);
});

test("a medal that leaves the page takes its colours along", () => {
  const markup = draw("storm", true);
  const svg = buildMedalSvg(markup, "blue");
  expect(svg).toMatch(/^<svg xmlns="[^"]*" viewBox="0 0 160 160" width="640" height="640"><style>/);
  expect(svg).toContain(".qf-medal-face{fill:#3C93FA;");
  expect(svg).not.toContain("var(");
  // Only the root's opening tag is replaced; all that follows must stay as drawn.
  expect(svg.endsWith(markup.slice(markup.indexOf(">") + 1))).toBe(true);
  expect(markup).toContain("qf-medal-mill");
  expect(draw("storm", false)).not.toContain("qf-medal-mill");
});

// Channels are rounded: blue goes from 250 to 250.75 at 0.15, hence fb.
test("colours", () => {
  expect([0, 0.15, 1].map((toWhite) => tint("#3C93FA", toWhite))).toEqual([
    "#3c93fa",
    "#59a3fb",
    "#ffffff",
  ]);
  expect(alpha("#3C93FA", 0.13)).toBe("rgba(60, 147, 250, 0.13)");
});
