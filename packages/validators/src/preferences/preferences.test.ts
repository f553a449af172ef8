/*
 * Checks which preference patches pass, that the defaults name exactly the schema's keys, and that
 * a push drops an unknown key where a patch fails on it.
 */
import { expect, test } from "vitest";
import { PartialPreferences, PREFERENCE_DEFAULTS, PreferencesPatch, preferenceSchemas } from ".";

// Bounds are inclusive, so 1.4 and 0.15 pass. Null passes only for a nullable key. The last row
// fails for `colour` alone, since its `soundError` is valid.
test.each([
  [PREFERENCE_DEFAULTS, true],
  [{}, true],
  [{ typingFontScale: 1.4, typingLetterSpacing: 0.15, soundVolume: 0.333 }, true],
  [{ typingFontScale: 1.45 }, false],
  [{ stopOnError: "word", confidenceMode: "max", quickRestart: "esc" }, true],
  [{ lastActiveOrganizationId: null }, true],
  [{ lastActiveOrganizationId: "" }, false],
  [{ soundError: null }, false],
  [{ theme: "light" }, false],
  [{ soundError: true, colour: "red" }, false],
])("a patch of %j passes: %s", (patch, passes) => {
  expect(PreferencesPatch.safeParse(patch).success).toBe(passes);
});

test("the defaults cover every key, and a push drops unknown ones", () => {
  expect(Object.keys(PREFERENCE_DEFAULTS).sort()).toEqual(Object.keys(preferenceSchemas).sort());
  expect(PartialPreferences.parse({ mode: "dark", colour: "red" })).toEqual({ mode: "dark" });
});
