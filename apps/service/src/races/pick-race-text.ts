import { LIBRARY_TEXTS } from "../library/texts/library-texts";

const wordsOf = (text: string) => [...new Set(text.toLowerCase().match(/\p{L}{4,}/gu))];

/**
 * The text of a race whose host left it to the service: of its own texts, the one that has most of
 * the words asked for, or any one when none has.
 */
export function pickRaceText(language: string, prompt: string): string | null {
  const asked = wordsOf(prompt);
  const texts = LIBRARY_TEXTS.flatMap(({ name, variants }) =>
    variants
      .filter((variant) => variant.language === language)
      .map(({ body }) => ({
        body,
        fit: wordsOf(`${name} ${body}`).filter((word) => asked.includes(word)).length,
        chance: Math.random(),
      })),
  );
  const [best] = texts.sort((a, b) => b.fit - a.fit || a.chance - b.chance);
  return best?.body ?? null;
}
