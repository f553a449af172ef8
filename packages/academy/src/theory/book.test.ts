/*
 * Checks the written text of the book against its plan and its house rules. Each chapter's
 * sections, slides and quiz are loaded on demand and reduced to short shape strings or id lists,
 * which must equal the plan's in order. Every string is then tested for its markup, and many for
 * their length or colours. Later tests pin down single figures, a table, the timeline and the
 * passages, and the last compares texts across all the chapters to find near-copies.
 */
import { signal } from "@quillfield/design-system";
import { describe, expect, test } from "vitest";
import { BOOK_PLAN, PASSAGE_IDS } from "../testing/book-plan";
import type {
  AcademyPassage,
  QuizQuestion,
  SectionSlide,
  SlideBody,
  TheoryBlock,
  TheorySection,
} from "./book-types";

const chapters = [
  { chapter: "ch1", folder: "chapter-1", name: "CH1", eyebrow: "Chapter One" },
  { chapter: "ch2", folder: "chapter-2", name: "CH2", eyebrow: "Chapter Two" },
  { chapter: "ch3", folder: "chapter-3", name: "CH3", eyebrow: "Chapter Three" },
  { chapter: "ch4", folder: "chapter-4", name: "CH4", eyebrow: "Chapter Four" },
  {
    chapter: "practice-paragraphs",
    folder: "practice-paragraphs",
    name: "PRACTICE_PARAGRAPHS",
    eyebrow: "Appendix E",
  },
];

/** Read by the test that needs them, so that a chapter with a fault fails alone. */
const modules = import.meta.glob<Record<string, unknown>>("./*/{sections,slides,quiz}.ts");

/**
 * The three parts build both the path and the export's name, so a chapter's folder and its
 * constants must keep to the pattern. Because the function is async, a missing file or export is a
 * rejected promise, which the last test can catch.
 */
async function read<T>(folder: string, file: string, name: string): Promise<T> {
  const load = modules[`./${folder}/${file}.ts`];
  if (!load) throw new Error(`${folder}/${file}.ts is not written yet`);
  const value = (await load())[name];
  if (!value) throw new Error(`${folder}/${file}.ts exports no ${name}`);
  return value as T;
}

const sectionsOf = async ({ folder, name }: (typeof chapters)[number]) =>
  (await read<{ sections: readonly TheorySection[] }>(folder, "sections", `THEORY_${name}`))
    .sections;
const slidesOf = ({ folder, name }: (typeof chapters)[number]) =>
  read<readonly SectionSlide[]>(folder, "slides", `SLIDES_${name}`);
/**
 * The appendix has no quiz file, so it gives an empty list at once and not a promise. Callers have
 * to await it or wrap it.
 */
const quizOf = ({ folder, name }: (typeof chapters)[number]) =>
  folder === "practice-paragraphs"
    ? []
    : read<readonly QuizQuestion[]>(folder, "quiz", `QUIZ_${name}`);

/**
 * The "-s" is part of the prefix so that "ch1" would not also take the sections of a "ch10".
 */
const planOf = (chapter: string) => BOOK_PLAN.filter(({ id }) => id.startsWith(`${chapter}-s`));

/**
 * Gives the word that the plan uses for a block: a table of three columns and five rows is
 * "table:3x5". Types without a case, such as "p" or "bignum", are just their name.
 */
function shapeOf(block: TheoryBlock): string {
  switch (block.type) {
    case "box":
      return `box:${block.variant}`;
    case "figure":
      return `figure:${block.kind}`;
    case "table":
      return `table:${block.head.length}x${block.body.length}`;
    case "statgrid":
      return `statgrid:${block.stats.length}`;
    case "numlist":
    case "timeline":
    case "passages":
      return `${block.type}:${block.items.length}`;
    default:
      return block.type;
  }
}

/**
 * A statement with struck lines and no standfirst reads "statement struck bare". The order of the
 * words counts, as the plan is compared as a string.
 */
const slideShapeOf = ({ body, standfirst }: SectionSlide) =>
  [
    body.kind === "figure" ? `figure:${body.figure}` : body.kind,
    ...(body.kind === "statement" && body.struck ? ["struck"] : []),
    ...(standfirst ? [] : ["bare"]),
  ].join(" ");

/** Every string inside a value, with the name of the field that holds it. */
function textsIn(value: unknown, field = ""): { field: string; text: string }[] {
  if (typeof value === "string") return [{ field, text: value }];
  // Strings in a list keep the name of the list's field, so a table's cells arrive as "cells", the
  // one field where a line break is allowed.
  if (Array.isArray(value)) return value.flatMap((item) => textsIn(item, field));
  if (typeof value !== "object" || value === null) return [];
  return Object.entries(value).flatMap(([name, item]) => textsIn(item, name));
}

const PLAIN_FIELDS = new Set(["type", "variant", "title", "value", "color", "grade", "time"]);
/**
 * The order matters. The spans go first, so that bold text around a key cap is bare text by the
 * time the last pattern sees it. That pattern needs some text between its tags, so bold around
 * nothing but a key cap is left over and fails, as does emphasis nested in bold.
 */
const SPANS = [
  /<span class="k">(?:[^<>&]{1,6}|&(?:lt|gt|amp|quot);)<\/span>/g,
  /<span class="hex">(#[0-9A-F]{6})<\/span>/g,
  /<span class="mono">[^<>]+<\/span>/g,
  /<span class="swatch" style="background:#[0-9A-F]{6}"><\/span>/g,
  /<(strong|b|em)>[^<>]+<\/\1>/g,
];

function expectPlain(text: string) {
  // Fails on an empty string, on space at either end and on a line break, which the dot doesn't
  // match.
  expect(text).toMatch(/^\S(?:.*\S)?$/);
  expect(text).not.toMatch(/<\/?\w|&\w+;/);
}

function expectRich(text: string, field: string) {
  expect(text).toMatch(/^\S(?:.*\S)?$/);
  // Takes away all the markup that is allowed, then the allowed entities; any angle bracket or
  // ampersand still left is a fault. The full text is given as the message, because the remainder
  // alone would be hard to find in the book.
  let rest = SPANS.reduce((left, span) => left.replace(span, ""), text);
  if (field === "cells") rest = rest.replaceAll("<br>", "");
  expect(rest.replace(/&(?:nbsp|quot|amp|lt|gt);/g, ""), text).not.toMatch(/[<>&]/);
}

/**
 * Counts full stops and question marks before a space or the end. The point in "3.5" doesn't
 * count, and neither does an exclamation mark.
 */
const sentencesIn = (text: string) => text.match(/[.?](?=\s|$)/g)?.length ?? 0;

describe.each(chapters)("$chapter", (chapter) => {
  const plan = planOf(chapter.chapter);

  test("holds the planned sections in order", async () => {
    const sections = await sectionsOf(chapter);
    // Numbers the shared headings in the order they first appear, so sections under A, A and B
    // have the groups 1, 1 and 2. Those without one get "-".
    const groups = [...new Set(sections.flatMap(({ parentHeading }) => parentHeading ?? []))];
    expect(
      sections.map(({ id, parentHeading, blocks }) => ({
        id,
        group: parentHeading ? String(groups.indexOf(parentHeading) + 1) : "-",
        blocks: blocks.map(shapeOf).join(" "),
      })),
    ).toEqual(plan.map(({ id, group, blocks }) => ({ id, group, blocks })));

    // Only the opening section has no heading; a null further on becomes an empty string and
    // fails. The last check keeps headings unique in the chapter.
    for (const [position, { id, heading, parentHeading }] of sections.entries()) {
      if (position === 0) expect(heading).toBeNull();
      else expectPlain(heading ?? "");
      if (parentHeading !== undefined) expectPlain(parentHeading);
      expect(
        sections.filter((other) => other.heading === heading),
        id,
      ).toHaveLength(1);
    }
  });

  test("keeps every block to its form", async () => {
    const palette: readonly string[] = Object.values(signal);
    const fieldColors = ["emerald", "blue", "amber", "purple", "teal", "orange", "slate"] as const;
    for (const block of (await sectionsOf(chapter)).flatMap(({ blocks }) => blocks)) {
      const isPlain = block.type === "figure" || block.type === "passages";
      for (const { field, text } of textsIn(block)) {
        if (isPlain || PLAIN_FIELDS.has(field)) expectPlain(text);
        else expectRich(text, field);
        // The search takes small letters too, so a colour in the wrong case is found and then
        // fails, as the palette must hold it exactly. A color field is held to the narrower list
        // of seven.
        for (const [color] of text.matchAll(/#[0-9A-Fa-f]{6}/g)) expect(palette).toContain(color);
        if (field === "color") expect(fieldColors.map((name) => signal[name])).toContain(text);
      }
      if (block.type === "box") expect(block.title.length, block.title).toBeLessThanOrEqual(54);
      if (block.type === "bignum") expect(block.value.length).toBeLessThanOrEqual(6);
      // The component can colour four grades, but the book's own text may use only this one.
      if (block.type === "evidence") expect(block.grade).toBe("Evidence gap");
      if (block.type === "statgrid") {
        for (const { value } of block.stats) expect(value.length, value).toBeLessThanOrEqual(12);
      }
      if (block.type === "table") {
        for (const { cells } of block.body) expect(cells).toHaveLength(block.head.length);
      }
    }
  });

  test("has one slide for each section", async () => {
    const slides = await slidesOf(chapter);
    expect(slides.map((slide) => ({ id: slide.sectionId, slide: slideShapeOf(slide) }))).toEqual(
      plan.map(({ id, slide }) => ({ id, slide })),
    );
    expect(slides[0]?.eyebrow).toBe(chapter.eyebrow);
    for (const { eyebrow, headline, standfirst, accent, mark, body } of slides) {
      // A missing standfirst is undefined, which textsIn skips.
      for (const { text } of textsIn([eyebrow, headline, standfirst, body])) expectPlain(text);
      expect(headline.length, headline).toBeLessThanOrEqual(43);
      expect(["emerald", "orange", "blue", "teal", "purple", "blueDark"]).toContain(accent);
      expect(
        "arrow crosses loop peace ring scatter sparkle spiral star swash wave".split(" "),
      ).toContain(mark);
      expectSlideBody(body);
    }
  });

  test("asks questions that have to be read", async () => {
    const quiz = await quizOf(chapter);
    const number = chapter.chapter.replace("ch", "");
    expect(quiz.map(({ id }) => id)).toEqual(quiz.map((_, index) => `ch${number}-q${index + 1}`));
    // The plan gives a count for each section. Repeating the id that many times means that the
    // questions must also follow the order of the sections.
    expect(quiz.map(({ sectionId }) => sectionId)).toEqual(
      plan.flatMap(({ id, questions }) => Array.from({ length: questions }, () => id)),
    );

    for (const { id, prompt, options, answerIndex, explanation } of quiz) {
      for (const text of [prompt, explanation, ...options]) expectPlain(text);
      expect(prompt.length, id).toBeLessThanOrEqual(165);
      for (const text of [prompt, explanation]) {
        expect([1, 2], `${id}: ${text}`).toContain(sentencesIn(text));
      }
      expect(new Set(options).size, id).toBe(4);
      expect([0, 1, 2, 3], id).toContain(answerIndex);
      const lengths = options.map(({ length }) => length);
      // With a shortest option of 20 characters the longest may have 36. The fixed 6 gives very
      // short options some room: 4 allows 12.
      expect(Math.max(...lengths), `${id}: options of about one length`).toBeLessThanOrEqual(
        Math.min(...lengths) * 1.5 + 6,
      );
    }

    // Neither the place nor the length of an option may give the answer away.
    if (quiz.length === 0) return;
    // Both bounds are strict. In a quiz of 20, each place must hold from 4 to 7 of the answers.
    for (const place of [0, 1, 2, 3]) {
      const share = quiz.filter(({ answerIndex }) => answerIndex === place).length / quiz.length;
      expect(share, `answers at place ${place}`).toBeGreaterThan(0.15);
      expect(share, `answers at place ${place}`).toBeLessThan(0.36);
    }
    const places = quiz.map(({ answerIndex }) => answerIndex);
    // The last place is compared with undefined and never matches. At least one repeat is
    // required, since otherwise a reader could rule out the place of the answer before.
    const repeated = places.filter((place, index) => place === places[index + 1]);
    expect(repeated.length, "answers at the place of the one before").toBeGreaterThan(0);
    // An answer stands out if it is more than 3 characters longer than each other option: at 40,
    // when the others have 36 or fewer.
    const standOut = quiz.filter(({ options, answerIndex }) =>
      options.every(
        (option, index) =>
          index === answerIndex || option.length + 3 < (options[answerIndex]?.length ?? 0),
      ),
    );
    expect(standOut.length / quiz.length, "answers that stand out by length").toBeLessThan(0.25);
  });
});

function expectSlideBody(body: SlideBody) {
  // Both bounds are included, and no entry may occur twice.
  const expectList = (items: readonly string[], least: number, most: number) => {
    expect(items.length).toBeGreaterThanOrEqual(least);
    expect(items.length).toBeLessThanOrEqual(most);
    expect(new Set(items).size).toBe(items.length);
  };
  switch (body.kind) {
    case "statement":
      expectList(body.lines, 1, 5);
      if (body.struck) expectList(body.struck, 1, 5);
      break;
    case "myth":
      expectList(body.points, 3, 3);
      break;
    case "stats":
      expectList(
        body.stats.map(({ value }) => value),
        3,
        4,
      );
      for (const { label, accent } of body.stats) {
        expect(sentencesIn(label), label).toBe(1);
        expect(["emerald", "blue", "amber", "purple", "slate", "teal"]).toContain(accent);
      }
      break;
    case "hero":
      // A missing footnote is replaced by a lone full stop, which counts as one sentence and so
      // passes.
      for (const text of [body.caption, body.footnote ?? "."]) expect(sentencesIn(text)).toBe(1);
      break;
    case "timeline":
      expectList(
        body.rows.map(({ milestone }) => milestone),
        4,
        6,
      );
      break;
  }
}

const blocksOf = async (chapter: string) => {
  const found = chapters.find((entry) => entry.chapter === chapter);
  if (!found) throw new Error(`no chapter ${chapter}`);
  return (await sectionsOf(found)).flatMap(({ blocks }) => blocks);
};

test.each([
  ["ch2", "posture", "Seated typing posture with measurements"],
  ["ch3", "hands", "Hand and finger colour map"],
  ["ch3", "keyboard", "Complete QWERTY finger map"],
  ["ch3", "reach", "Reach and return motion"],
])("%s captions its figure of the %s", async (chapter, kind, label) => {
  const figure = (await blocksOf(chapter)).find(
    (block) => block.type === "figure" && block.kind === kind,
  );
  if (figure?.type !== "figure") throw new Error("no such figure");
  expect(figure.label).toBe(label);
  // For the other kinds the expected value is undefined, so they must have no steps at all.
  expect(figure.steps?.map(({ n, title, color }) => [n, title, color])).toEqual(
    kind === "reach"
      ? [
          [1, "Anchor", signal.teal],
          [2, "Reach", signal.amber],
          [3, "Strike", signal.blue],
          [4, "Return", signal.emerald],
        ]
      : undefined,
  );
  for (const { body } of figure.steps ?? []) expect(sentencesIn(body), body).toBe(1);
});

test("the finger table goes from the left little finger to the right one, in their colours", async () => {
  const tables = (await blocksOf("ch3")).filter((block) => block.type === "table");
  const fingers = tables.find(({ variant }) => variant === "fingers");
  // No other table of the chapter may have a variant.
  expect(tables.filter(({ variant }) => variant !== undefined)).toEqual([fingers]);
  const { blueDark, blue, cyan, teal, slate, amber, orange, pink, purple } = signal;
  // Each first cell must name its colour twice and no other, as a swatch and its printed code
  // would.
  expect(fingers?.body.map(({ cells }) => cells[0]?.match(/#[0-9A-F]{6}/g))).toEqual(
    [blueDark, blue, cyan, teal, slate, amber, orange, pink, purple].map((color) => [color, color]),
  );
});

test("the practice session runs through its six bands", async () => {
  const timeline = (await blocksOf("ch4")).find((block) => block.type === "timeline");
  expect(timeline?.items.map(({ time, color }) => [time, color])).toEqual([
    ["0:00–0:30", signal.teal],
    ["0:30–3:00", signal.emerald],
    ["3:00–5:00", signal.blue],
    ["5:00–15:00", signal.amber],
    ["15:00–19:00", signal.orange],
    ["19:00–20:00", signal.slate],
  ]);
});

const passages = async (): Promise<AcademyPassage[]> =>
  (await blocksOf("practice-paragraphs")).flatMap((block) =>
    block.type === "passages" ? block.items : [],
  );

test("the practice passages are what their cards say", async () => {
  const all = await passages();
  expect(all.map(({ id }) => id)).toEqual(PASSAGE_IDS);
  for (const { id, title, words, chars, text } of all) {
    const slug = title
      .toLowerCase()
      .replace(/[^a-z0-9]+/g, "-")
      .replace(/^-|-$/g, "");
    // Each run of other characters becomes one hyphen, and hyphens at the ends go: "Tea, Cake &
    // Rain" needs the id "pp-tea-cake-rain".
    expect(id).toBe(`pp-${slug}`);
    expect(title).toMatch(/^.{13,40}$/);
    // Allows only printable ASCII with single spaces between words, which rules out curly quotes
    // and long dashes. The word count on the next line relies on the single spaces.
    expect(text, id).toMatch(/^[\x21-\x7e]+(?: [\x21-\x7e]+)*$/);
    expect({ words, chars }, id).toEqual({ words: text.split(" ").length, chars: text.length });
    expect(words, id).toBeGreaterThanOrEqual(152);
    expect(words, id).toBeLessThanOrEqual(165);
    expect(chars, id).toBeGreaterThanOrEqual(827);
    expect(chars, id).toBeLessThanOrEqual(952);
  }
  const slides = await read<readonly SectionSlide[]>(
    "practice-paragraphs",
    "slides",
    "SLIDES_PRACTICE_PARAGRAPHS",
  );
  expect(slides[2]?.eyebrow).toBe("E.1 · Everyday language");
  expect(slides[3]?.eyebrow).toMatch(/^E\.2 · /);
  expect(slides[4]?.eyebrow).toMatch(/^E\.3 · /);
});

test("no two questions, passages or paragraphs are near-copies", async () => {
  const written = await Promise.all(
    chapters.map(async (chapter) => {
      // A chapter that can't be read already fails in its own tests.
      const quiz = await Promise.resolve(quizOf(chapter)).catch(() => []);
      const sections = await sectionsOf(chapter).catch(() => []);
      return [
        ...quiz.flatMap(({ id, prompt, options, explanation }) => [
          { name: id, text: `${prompt} ${options.join(" ")} ${explanation}` },
          { name: `${id}'s prompt`, text: prompt },
        ]),
        ...sections.flatMap(({ id, blocks }) =>
          blocks.flatMap((block) =>
            textsIn(block).flatMap(({ text: markup }) => {
              const text = markup.replace(/<[^>]*>/g, " ");
              return text.length > 80 ? { name: `${id}: ${text.slice(0, 30)}`, text } : [];
            }),
          ),
        ),
      ];
    }),
  );
  // Breaks a text into its overlapping runs of three words: "the cat sat down" gives "the cat sat"
  // and "cat sat down". A text of fewer than three words has no runs and matches nothing.
  const texts = written.flat().map(({ name, text }) => {
    const words = text.toLowerCase().match(/[a-z0-9']+/g) ?? [];
    return {
      name,
      runs: new Set(words.slice(2).map((_, at) => words.slice(at, at + 3).join(" "))),
    };
  });
  const alike: string[] = [];
  for (const [position, { name, runs }] of texts.entries()) {
    for (const other of texts.slice(0, position)) {
      // A prompt is part of its own question's text and would always match it. The apostrophe
      // keeps "ch1-q1" from also excusing the prompt of "ch1-q10".
      if (name.startsWith(`${other.name}'s`)) continue;
      const shared = [...runs].filter((run) => other.runs.has(run)).length;
      // Measured against the smaller set, so that a short text copied into a long one still shows.
      // With 40 and 100 runs, 10 shared are allowed and 11 are not.
      if (shared > Math.min(runs.size, other.runs.size) / 4) alike.push(`${name} ~ ${other.name}`);
    }
  }
  expect(alike).toEqual([]);
});
