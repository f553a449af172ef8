import MiniSearch from "minisearch";
import type { HelpDocRecord } from "../documents/help-doc";
import type { HelpSearchHit, HelpSearchVideo } from "./help-search-hit";
import { readQuestion } from "./question-words";
import { WAYS_OF_ASKING } from "./ways-of-asking";
import { stemOf } from "./words";

export const HELP_SEARCH_LIMIT = 12;

const FIELDS = ["title", "keywords", "summary", "headings", "body", "category", "asked"] as const;

type HelpIndexRecord = Partial<Record<(typeof FIELDS)[number], string>>;

const docText = (doc: HelpDocRecord): HelpIndexRecord => ({
  title: doc.title,
  keywords: doc.keywords.join(" "),
  summary: doc.summary,
  headings: doc.headings.map(({ text }) => text).join(" "),
  body: doc.plainText,
  category: doc.category,
});

const videoText = ({ title, description }: HelpSearchVideo): HelpIndexRecord => ({
  title,
  summary: description,
  body: description,
});

/** That a word of the query is in a record, and how much that says. */
interface Match {
  word: number;
  id: number;
  score: number;
  terms: string[];
}

export interface HelpSearchSources {
  docs: readonly HelpDocRecord[];
  videos: readonly HelpSearchVideo[];
}

export type HelpSearch = ReturnType<typeof createHelpSearch>;

/**
 * Finds what holds every telling word of a query, in whatever form, or a word that begins like it
 * or is spelt nearly so. What people say for a document counts as if it held it. A word that is in no
 * text tells nothing, though what is asked for by it comes first.
 */
export function createHelpSearch({ docs, videos }: HelpSearchSources) {
  /** All words, each with what it is found by. */
  const known = new Map<string, string[]>();
  const index = new MiniSearch<HelpIndexRecord & { id: number }>({
    fields: [...FIELDS],
    processTerm(term) {
      const word = term.toLowerCase();
      const forms = known.get(word) ?? [...new Set([word, stemOf(word)])];
      known.set(word, forms);
      return forms;
    },
    searchOptions: {
      processTerm: (term) => term,
      prefix: true,
      fuzzy: 0.2,
      weights: { fuzzy: 0.2, prefix: 0.05 },
      boost: { title: 4, keywords: 3, summary: 2, headings: 2, asked: 6 },
    },
  });

  const texts = [...docs.map(docText), ...videos.map(videoText)];
  index.addAll(texts.map((text, id) => ({ id, ...text })));
  const written = [...known.keys()];
  const isWritten = (forms: string[]) =>
    written.some((word) => forms.some((form) => word.startsWith(form)));

  /** The text that each record belongs to. The texts' own records are the first. */
  const textOf = [...texts.keys()];
  for (const [text, { slug }] of docs.entries()) {
    for (const asked of WAYS_OF_ASKING[slug]?.trim().split("\n") ?? []) {
      index.add({ id: textOf.push(text) - 1, asked });
    }
  }

  /** What is said of the text itself, and of the way of asking for it that is most like the query. */
  function rank(matches: readonly Match[]): number {
    const scores = new Map<number, number>();
    let own = 0;
    for (const { id, score } of matches) {
      if (id < texts.length) own += score;
      else scores.set(id, (scores.get(id) ?? 0) + score);
    }
    return own + Math.max(0, ...scores.values());
  }

  return {
    /** The best hits: first the documents, then the videos. */
    search(query: string): HelpSearchHit[] {
      const words = readQuestion(query, known);
      const matches = words.flatMap((forms, word) =>
        index.search(anyOf(forms)).map(({ id, score, terms, queryTerms }): Match => {
          // The index multiplies the score by the number of forms.
          return { word, id, terms, score: score / queryTerms.length };
        }),
      );
      const telling = [...words.keys()].filter((word) => isWritten(words[word] ?? []));
      const found = [...Map.groupBy(matches, ({ id }) => textOf[id] ?? id)]
        .filter(([, its]) => telling.every((word) => its.some((match) => match.word === word)))
        .map(([id, its]) => ({ id, rank: rank(its), terms: its.flatMap(({ terms }) => terms) }))
        .sort((one, other) => other.rank - one.rank);

      const docHits = found.flatMap(({ id, terms }): HelpSearchHit[] => {
        const doc = docs[id];
        if (!doc) return [];
        const asked = words.flat();
        // What was misspelt is in no heading, but what it was taken for may be.
        const taken = terms.filter((term) => !asked.some((word) => term.startsWith(word)));
        const snippet = headingWith(asked, doc) ?? headingWith(taken, doc) ?? doc.summary;
        return [{ kind: "doc", doc, snippet }];
      });
      const videoHits = found.flatMap(({ id }): HelpSearchHit[] => {
        const video = videos[id - docs.length];
        return video ? [{ kind: "video", video }] : [];
      });
      return [...docHits, ...videoHits].slice(0, HELP_SEARCH_LIMIT);
    },
  };
}

const anyOf = (queries: string[]) => ({ combineWith: "OR" as const, queries });

/** The section that the words point to. A single letter points nowhere. */
function headingWith(words: readonly string[], { headings }: HelpDocRecord): string | undefined {
  const telling = words.filter(({ length }) => length > 1);
  return headings.find(({ text }) => telling.some((word) => text.toLowerCase().includes(word)))
    ?.text;
}
