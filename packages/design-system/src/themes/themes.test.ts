/*
 * Checks the theme stylesheets against the code and against contrast limits. The CSS is read as
 * text and cut into rules by pattern, each theme gives a light and a dark look, and one set of
 * tests runs over all the looks. Further tests compare the shared signal and heat colours with the
 * constants in the code. Most checks collect the failing names and expect an empty list, so that a
 * failure shows every offender at once.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { describe, expect, test } from "vitest";
import { HEAT_HEX, signal } from "../charts/data-colors";
import {
  contrast,
  hexToLinear,
  linearToOklch,
  mix,
  oklchToLinear,
  parseOklch,
} from "../testing/contrast";
import { THEMES } from "../theme/themes";

type Tokens = Record<string, string>;

/**
 * Understands flat rules only: a block ends at the first closing brace, and a declaration counts
 * only if a semicolon ends it. Where a name is repeated within a rule, the last value stands.
 */
const readRules = (file: string) => {
  const css = readFileSync(join(import.meta.dirname, file), "utf8");
  return [...css.matchAll(/([^{}]+)\{([^}]*)\}/g)].map(([, selector = "", body = ""]) => ({
    selector,
    tokens: Object.fromEntries(
      [...body.matchAll(/--([\w-]+):\s*([^;]+);/g)].map(([, name, value]) => [name, value]),
    ) as Tokens,
  }));
};

const looks = THEMES.flatMap(({ id, swatch }) => {
  const rules = readRules(`${id}.css`);
  // Takes the first rule whose selector does, or doesn't, mention the dark mode, so the light
  // tokens have to be in the first rule without that attribute.
  const find = (dark: boolean) =>
    rules.find(({ selector }) => selector.includes('[data-mode="dark"]') === dark)?.tokens ?? {};
  return [
    { name: `${id} light`, mode: "light" as const, swatch, tokens: find(false) },
    { name: `${id} dark`, mode: "dark" as const, swatch, tokens: find(true) },
  ];
});

const GROUNDS = ["background", "card", "popover", "muted", "accent", "sidebar"];
const FILLS = ["primary", "destructive", "success", "warning"];

describe.each(looks)("the $name look", ({ mode, swatch, tokens }) => {
  // A missing token becomes text that `parseOklch` refuses, so the test stops with the token's
  // name instead of comparing a wrong colour.
  const color = (name: string) => oklchToLinear(parseOklch(tokens[name] ?? `missing ${name}`));

  test("sets every token that the other looks set", () => {
    // Compares with the first look, which is Goldsmith in light mode. The keys are compared as
    // lists, so their order in the stylesheet counts too.
    expect(Object.keys(tokens)).toEqual(Object.keys(looks[0]?.tokens ?? {}));
  });

  test("has the colours that the picker shows", () => {
    // The swatch mixes both modes: its primary is checked in the light look, its surface against
    // the dark look's background.
    const [token, shown] =
      mode === "light" ? [tokens.primary, swatch.primary] : [tokens.background, swatch.surface];
    expect(parseOklch(token ?? "")).toEqual(parseOklch(shown));
  });

  test("has readable text on every ground and fill", () => {
    // Six inks on six grounds make 36 pairs; the two extra grounds and the four fills with their
    // own foregrounds bring them to 42.
    const inks = ["foreground", "muted-foreground", ...FILLS.map((fill) => `${fill}-ink`)];
    const pairs = [
      ...GROUNDS.flatMap((ground) => inks.map((ink) => [ink, ground] as const)),
      ...["secondary", "sidebar-accent"].map((ground) => ["foreground", ground] as const),
      ...FILLS.map((fill) => [`${fill}-foreground`, fill] as const),
    ];
    // 4.5 is the guidelines' minimum for text of normal size.
    const unreadable = pairs.filter(([ink, ground]) => contrast(color(ink), color(ground)) < 4.5);
    expect(unreadable).toEqual([]);
  });

  test("keeps text readable in a field and on a wash of its own colour", () => {
    // In dark mode a field is a quarter of the input colour over the card, so the text is measured
    // against the blended result.
    const field = mode === "dark" ? mix(color("input"), 0.25, color("card")) : color("background");
    expect(contrast(color("muted-foreground"), field)).toBeGreaterThanOrEqual(4.5);
    const wash = mix(color("primary"), 0.1, color("card"));
    expect(contrast(color("primary-ink"), wash)).toBeGreaterThanOrEqual(4.5);
  });

  test("keeps muted text readable on the tint of every signal colour", () => {
    const unreadable = Object.entries(signal).filter(
      ([, hex]) =>
        contrast(color("muted-foreground"), mix(hexToLinear(hex), 0.14, color("card"))) < 4.5,
    );
    expect(unreadable.map(([name]) => name)).toEqual([]);
  });

  test("draws what carries meaning at 3:1 or more", () => {
    // These are shapes and not text, for which the guidelines ask 3:1.
    const marks = ["input", "ring", "chart-1", "chart-2", "chart-3", "chart-4", "chart-5"];
    const faint = ["background", "card"].flatMap((ground) =>
      marks.filter((mark) => contrast(color(mark), color(ground)) < 3),
    );
    expect(faint).toEqual([]);
  });

  test("makes every signal colour readable as text, also on its own tint", () => {
    // Merges all rules for this mode, later ones winning, because the bounds may stand in any of
    // them.
    const bounds = Object.assign(
      {},
      ...readRules("../signal.css")
        .filter(({ selector }) => selector.includes(`[data-mode="${mode}"]`))
        .map((rule) => rule.tokens),
    ) as Tokens;
    const unreadable = Object.entries(signal).filter(([, hex]) => {
      const { l, c, h } = linearToOklch(hexToLinear(hex));
      // Only the lightness is moved into the bounds; hue and chroma stay, so the ink is still
      // recognisable as its signal colour. Conversion back to sRGB may clip a channel.
      const ink = oklchToLinear({
        l: Math.max(Number(bounds["ink-darkest"]), Math.min(l, Number(bounds["ink-lightest"]))),
        c,
        h,
      });
      const grounds = [
        color("card"),
        color("background"),
        mix(hexToLinear(hex), 0.14, color("card")),
      ];
      // One ground that fails is enough to report the colour.
      return grounds.some((ground) => contrast(ink, ground) < 4.5);
    });
    expect(unreadable.map(([name]) => name)).toEqual([]);
  });
});

test("the stylesheet's signal colours are those of the code", () => {
  const declared = Object.assign({}, ...readRules("../signal.css").map((rule) => rule.tokens));
  for (const [name, hex] of Object.entries(signal)) {
    // Turns a camel-case name into the stylesheet's form, as `softGreen` into `soft-green`.
    const token = name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
    // Only the stylesheet's value is put in capitals, so the constants in the code have to be
    // written in capitals already.
    expect(declared[`color-signal-${token}`]?.toUpperCase()).toBe(hex);
  }
});

const HEAT = ["none", "low", "mid", "high", "peak", "chrome"] as const;
/**
 * Uses the first rule for the mode and doesn't merge, unlike the signal bounds above, so all heat
 * tokens must stand in that rule.
 */
const heatTokens = (mode: string) =>
  readRules("../signal.css").find(({ selector }) => selector.includes(`[data-mode="${mode}"]`))
    ?.tokens ?? {};

test("the stylesheet's heat in light mode is that of the printed report", () => {
  const tokens = heatTokens("light");
  const declared = HEAT.map((step) => [step, tokens[`heat-${step}`]?.toUpperCase()]);
  // The step names are kept in the comparison, so a failure shows which step differs.
  expect(Object.fromEntries(declared)).toEqual(
    Object.fromEntries(HEAT.map((step) => [step, HEAT_HEX[step]])),
  );
});

test.each(["light", "dark"])("the letters on every %s key of a heat map can be read", (mode) => {
  const tokens = heatTokens(mode);
  const color = (name: string) => {
    const value = tokens[name] ?? `missing ${name}`;
    // Heat tokens may be written as hex or as oklch; anything else, a missing token included,
    // throws.
    return value.startsWith("#") ? hexToLinear(value) : oklchToLinear(parseOklch(value));
  };
  const unreadable = HEAT.filter((step) => {
    // The steps at either end of the list have inks of their own; the four from low to peak share
    // one.
    const ink = step === "none" || step === "chrome" ? `heat-ink-${step}` : "heat-ink";
    return contrast(color(ink), color(`heat-${step}`)) < 4.5;
  });
  expect(unreadable).toEqual([]);
});
