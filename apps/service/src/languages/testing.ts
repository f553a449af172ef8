/** Beside ASCII, what a common keyboard of the country has: no É, Ç, À or œ in France. */
const HAS_KEYS_FOR: ReadonlyMap<string, RegExp> = new Map([
  ["fr", /[éèçàùâêîôûäëïöüÂÊÎÔÛÄËÏÖÜ]/],
  ["it", /[àèéìòùç]/],
]);

/** What nobody in the language's country finds on their keyboard. */
export function findUntypable(text: string, language: string): string[] {
  const keys = HAS_KEYS_FOR.get(language);
  return keys ? [...text].filter((character) => character > "~" && !keys.test(character)) : [];
}
