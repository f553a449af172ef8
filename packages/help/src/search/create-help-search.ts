import MiniSearch from "minisearch";
import type { HelpDocRecord } from "../documents/help-doc";
import type { HelpSearchHit, HelpSearchVideo } from "./help-search-hit";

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
  body: doc.plainText,
  category: doc.category,
});

const videoRecord = (video: HelpSearchVideo): HelpIndexRecord => ({
  id: videoId(video),
  title: video.title,
  keywords: "",
  summary: video.description,
  headings: "",
  body: video.description,
  category: "",
});

/** What people write around the words that matter when they ask a whole question. */
const QUESTION_WORDS = new Set(
  "a after against am an and are been but can can't cannot cant could did didn't do does doesn't don't for get going had has have how i i'm if in is isn't it it's its make me more my of on or see should so than that the there they this to too use was we were what when where which who why will with won't you your".split(
    " ",
  ),
);

/** The words to be found. The last one stays in any case: it may have only begun. */
const wordsOf = (query: string): string[] =>
  query
    .trim()
    .toLowerCase()
    .split(/\s+/)
    .filter((word, place, words) => place === words.length - 1 || !QUESTION_WORDS.has(word));

export interface HelpSearchSources {
  docs: readonly HelpDocRecord[];
  videos: readonly HelpSearchVideo[];
}

export type HelpSearch = ReturnType<typeof createHelpSearch>;

/** Finds what holds every word of a query, or a word that begins like it or is spelt nearly so. */
export function createHelpSearch({ docs, videos }: HelpSearchSources) {
  const index = new MiniSearch<HelpIndexRecord>({
    fields: [...FIELDS],
    searchOptions: {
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
      const words = wordsOf(query);
      const ids = index.search(words.join(" ")).map(({ id }) => String(id));
      const docHits = ids.flatMap((id): HelpSearchHit[] => {
        const doc = docsById.get(id);
        return doc ? [{ kind: "doc", doc, snippet: snippetOf(doc, words) }] : [];
      });
      const videoHits = ids.flatMap((id): HelpSearchHit[] => {
        const video = videosById.get(id);
        return video ? [{ kind: "video", video }] : [];
      });
      return [...docHits, ...videoHits].slice(0, HELP_SEARCH_LIMIT);
    },
  };
}

/** The section that the words point to. A single letter points nowhere. */
function snippetOf({ headings, summary }: HelpDocRecord, words: readonly string[]): string {
  const telling = words.filter(({ length }) => length > 1);
  const heading = headings.find(({ text }) =>
    telling.some((word) => text.toLowerCase().includes(word)),
  );
  return heading?.text ?? summary;
}
