import MiniSearch from "minisearch";
import type { HelpDocRecord } from "../documents/help-doc";
import { withEverydayWords } from "./everyday-words";
import type { HelpSearchHit, HelpSearchVideo } from "./help-search-hit";
import { readQuestion } from "./question-words";
import { stemOf } from "./words";

export const HELP_SEARCH_LIMIT = 12;

const FIELDS = ["title", "keywords", "summary", "headings", "body", "category"] as const;

type HelpIndexRecord = Record<"id" | (typeof FIELDS)[number], string>;

const docId = (doc: HelpDocRecord) => `doc:${doc.slug}`;
const videoId = (video: HelpSearchVideo) => `video:${video.id}`;

const docRecord = (doc: HelpDocRecord): HelpIndexRecord => ({
  id: docId(doc),
  title: doc.title,
  keywords: doc.keywords.join(" "),
  summary: doc.summary,
  headings: doc.headings.map(({ text }) => text).join(" "),
  body: withEverydayWords(`${doc.keywords.join(" ")} ${doc.summary} ${doc.plainText}`),
  category: doc.category,
});

const videoRecord = (video: HelpSearchVideo): HelpIndexRecord => ({
  id: videoId(video),
  title: video.title,
  keywords: "",
  summary: video.description,
  headings: "",
  body: withEverydayWords(`${video.title} ${video.description}`),
  category: "",
});

export interface HelpSearchSources {
  docs: readonly HelpDocRecord[];
  videos: readonly HelpSearchVideo[];
}

export type HelpSearch = ReturnType<typeof createHelpSearch>;

/**
 * Finds what holds every telling word of a query, in whatever form, or a word that begins like it
 * or is spelt nearly so. A word that is in no text at all tells nothing.
 */
export function createHelpSearch({ docs, videos }: HelpSearchSources) {
  /** The words of all texts, each with what it is found by. */
  const known = new Map<string, string[]>();
  const index = new MiniSearch<HelpIndexRecord>({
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
      combineWith: "AND",
      boost: { title: 4, keywords: 3, summary: 2, headings: 2 },
    },
  });
  index.addAll([...docs.map(docRecord), ...videos.map(videoRecord)]);
  const docsById = new Map(docs.map((doc) => [docId(doc), doc]));
  const videosById = new Map(videos.map((video) => [videoId(video), video]));

  return {
    /** The best hits: first the documents, then the videos. */
    search(query: string): HelpSearchHit[] {
      const words = readQuestion(query, known).filter(
        (forms) => index.search(anyOf(forms)).length > 0,
      );
      const results = index.search({ combineWith: "AND", queries: words.map(anyOf) });
      const docHits = results.flatMap(({ id, terms }): HelpSearchHit[] => {
        const doc = docsById.get(id);
        if (!doc) return [];
        const asked = words.flat();
        // What was misspelt is in no heading, but what it was taken for may be.
        const taken = terms.filter((term) => !asked.some((word) => term.startsWith(word)));
        const snippet = headingWith(asked, doc) ?? headingWith(taken, doc) ?? doc.summary;
        return [{ kind: "doc", doc, snippet }];
      });
      const videoHits = results.flatMap(({ id }): HelpSearchHit[] => {
        const video = videosById.get(id);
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
