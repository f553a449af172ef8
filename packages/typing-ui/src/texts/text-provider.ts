/*
 * Turns a mode config into the text to type and its label. `getText` leads to one switch over the
 * mode, which draws from the built-in pools or cleans the text carried in the config. A user's own
 * text is altered to fit the keyboard layout, while a host's text keeps such characters and
 * reports them.
 */
import { adaptTextToLayout } from "@quillfield/validators/text";
import { CODE_SNIPPETS } from "./code-snippets";
import { COMMON_WORDS } from "./common-words";
import { normalizeCustomText, unsupportedForLayout } from "./custom-text";
import { generateWords, pickRandom, timedWordCount } from "./generate-words";
import type { ModeConfig } from "./mode-config";
import { PARAGRAPHS } from "./paragraphs";
import { QUOTES } from "./quotes";

export interface TypingText {
  text: string;
  label: string;
  /** What the run's layout can't type of a host's text, which is refused rather than altered. */
  unsupported?: string[];
}

export interface TextProvider {
  getText(request: { config: ModeConfig }): Promise<TypingText>;
}

/**
 * The keys also serve as the type of `hostText`'s `mode`, so a new host mode needs a name here.
 */
const HOST_TEXT_NAMES = { challenge: "Challenge", assessment: "Assessment", drill: "Drill" };

export const builtinTextProvider: TextProvider = {
  // Being async, it turns a throw from `textFor` into a rejected promise.
  getText: async ({ config }) => textFor(config),
};

function textFor(config: ModeConfig): TypingText {
  const { mode, durationSeconds, wordCount, codeLanguage } = config;
  switch (mode) {
    case "timed":
      return {
        text: generateWords(COMMON_WORDS, timedWordCount(durationSeconds)),
        label: `time ${durationSeconds}`,
      };
    case "word_count":
      return { text: generateWords(COMMON_WORDS, wordCount), label: `words ${wordCount}` };
    case "quote": {
      // The config field is read inside the filter because `length` there is the quote's own.
      const quote = pickRandom(QUOTES.filter(({ length }) => length === config.quoteLength));
      return { text: quote.text, label: `quote · ${quote.source}` };
    }
    case "paragraph":
      return { text: pickRandom(PARAGRAPHS), label: "paragraph" };
    case "custom":
      return { text: customText(config), label: "custom" };
    case "challenge":
    case "assessment":
    case "drill":
      return hostText(config, mode);
    case "code":
      return { text: pickRandom(CODE_SNIPPETS[codeLanguage]), label: `code · ${codeLanguage}` };
    case "game":
      throw new Error("Games bring their own text");
  }
}

function customText({ customText: raw, keyboardLayout }: ModeConfig): string {
  // Dropping an untypeable character can bare a space at either end.
  const text = adaptTextToLayout(normalizeCustomText(raw), keyboardLayout).text.trim();
  // Checked after the adaptation, since a text of nothing but `€` is only empty once qwerty has
  // dropped it.
  if (text === "") throw new Error("Custom text is empty");
  return text;
}

function hostText(config: ModeConfig, mode: keyof typeof HOST_TEXT_NAMES): TypingText {
  const text = normalizeCustomText(config.customText);
  if (text === "") throw new Error(`${HOST_TEXT_NAMES[mode]} text is empty`);
  // `unsupported` is an empty array, not undefined, when the layout can type everything.
  return { text, label: mode, unsupported: unsupportedForLayout(text, config.keyboardLayout) };
}
