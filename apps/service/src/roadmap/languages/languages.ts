import { english as englishTexts } from "./texts/english";
import { french as frenchTexts } from "./texts/french";
import { german as germanTexts } from "./texts/german";
import { italian as italianTexts } from "./texts/italian";
import { portuguese as portugueseTexts } from "./texts/portuguese";
import { spanish as spanishTexts } from "./texts/spanish";
import type { TypingTexts } from "./texts/typing-texts";
import type { CoachVoice } from "./voices/coach-voice";
import { english as englishVoice } from "./voices/english";
import { french as frenchVoice } from "./voices/french";
import { german as germanVoice } from "./voices/german";
import { italian as italianVoice } from "./voices/italian";
import { portuguese as portugueseVoice } from "./voices/portuguese";
import { spanish as spanishVoice } from "./voices/spanish";

export interface CoachLanguage {
  texts: TypingTexts;
  voice: CoachVoice;
}

const LANGUAGES = new Map<string, CoachLanguage>([
  ["de", { texts: germanTexts, voice: germanVoice }],
  ["en", { texts: englishTexts, voice: englishVoice }],
  ["es", { texts: spanishTexts, voice: spanishVoice }],
  ["fr", { texts: frenchTexts, voice: frenchVoice }],
  ["it", { texts: italianTexts, voice: italianVoice }],
  ["pt", { texts: portugueseTexts, voice: portugueseVoice }],
]);

export const isTaught = (code: string): boolean => LANGUAGES.has(code);

export function coachLanguage(code: string): CoachLanguage {
  const language = LANGUAGES.get(code);
  if (!language) throw new Error(`Nobody coaches in "${code}"`);
  return language;
}
