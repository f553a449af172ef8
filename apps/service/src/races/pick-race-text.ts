import { KEYS_PER_WORD, MS_PER_MINUTE } from "@quillfield/engine";
import { LIBRARY_TEXTS } from "../library/texts/library-texts";

/** Somebody who types so many words a minute comes to the end of a timed race's text. */
const STEADY_WPM = 35;

const wordsOf = (text: string) => [...new Set(text.toLowerCase().match(/\p{L}{4,}/gu))];

/**
 * The text of a race whose host left it to the service: of its own texts that can be typed in the
 * time there is, the one that has most of the words asked for, or any one when none has.
 */
export function pickRaceText(race: {
  language: string;
  prompt?: string | undefined;
  raceDurationMs: number | null;
}): string | null {
  const { language, prompt = "", raceDurationMs } = race;
  const texts = LIBRARY_TEXTS.flatMap(({ name, variants }) =>
    variants.filter((variant) => variant.language === language).map(({ body }) => ({ name, body })),
  );
  const minutes = (raceDurationMs ?? Number.POSITIVE_INFINITY) / MS_PER_MINUTE;
  const shortest = Math.min(...texts.map(({ body }) => body.length));
  const longest = Math.max(shortest, minutes * STEADY_WPM * KEYS_PER_WORD);

  const asked = wordsOf(prompt);
  const [best] = texts
    .filter(({ body }) => body.length <= longest)
    .map(({ name, body }) => ({
      body,
      fit: wordsOf(`${name} ${body}`).filter((word) => asked.includes(word)).length,
      chance: Math.random(),
    }))
    .sort((a, b) => b.fit - a.fit || a.chance - b.chance);
  return best?.body ?? null;
}
