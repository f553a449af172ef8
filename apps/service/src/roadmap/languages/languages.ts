import type { TypingTexts } from "./texts/typing-texts";
import type { CoachVoice } from "./voices/coach-voice";

export interface CoachLanguage {
  texts: TypingTexts;
  voice: CoachVoice;
}

/** The languages that the coach teaches in. Each is loaded when somebody first chooses it. */
const LANGUAGES: Readonly<Record<string, () => Promise<CoachLanguage>>> = {
  de: async () => ({
    texts: (await import("./texts/german")).german,
    voice: (await import("./voices/german")).german,
  }),
  en: async () => ({
    texts: (await import("./texts/english")).english,
    voice: (await import("./voices/english")).english,
  }),
  es: async () => ({
    texts: (await import("./texts/spanish")).spanish,
    voice: (await import("./voices/spanish")).spanish,
  }),
  fr: async () => ({
    texts: (await import("./texts/french")).french,
    voice: (await import("./voices/french")).french,
  }),
  it: async () => ({
    texts: (await import("./texts/italian")).italian,
    voice: (await import("./voices/italian")).italian,
  }),
  pt: async () => ({
    texts: (await import("./texts/portuguese")).portuguese,
    voice: (await import("./voices/portuguese")).portuguese,
  }),
};

export const isTaught = (code: string): boolean => Object.hasOwn(LANGUAGES, code);

export function loadLanguage(code: string): Promise<CoachLanguage> {
  const load = isTaught(code) ? LANGUAGES[code] : undefined;
  if (!load) throw new Error(`Nobody coaches in "${code}"`);
  return load();
}
