// @vitest-environment jsdom
import type { RoadmapHistoryEntry, SkillSummary } from "@quillfield/validators/roadmap";
import { plan } from "@quillfield/validators/testing";
import { act, cleanup, render, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { RoadmapHistoryScreen } from "./roadmap-history-screen";

afterEach(cleanup);

/**
 * The API stub must be in place before the screen renders, because rendering starts the read. The
 * awaited act lets the promise settle, so the tests meet the final content and not the loading
 * text.
 */
async function open(history: RoadmapHistoryEntry[] | null) {
  window.api = { roadmap: { history: async () => history } } as never;
  await act(async () => void render(<RoadmapHistoryScreen />));
}

test("each past plan shows how far it got, and its error rates before and after", async () => {
  const [march, january] = [new Date(2025, 2, 15), new Date(2025, 0, 15)];
  // Uses the same options and default locale as the component, so the expected dates match
  // wherever the tests run.
  const month = new Intl.DateTimeFormat(undefined, { month: "short", year: "numeric" }).format;
  const summary = (errorRate: number) => ({ errorRate }) as SkillSummary;
  const past = (title: string, createdAt: Date, done: number) =>
    plan([], {
      id: title,
      title,
      createdAt: createdAt.getTime(),
      progress: { done, total: 20, currentWeek: 1 },
    });
  await open([
    {
      ...past("Spring", march, 12),
      diff: [
        { skill: "top_row", before: summary(0.125), after: summary(0) },
        { skill: "left_index", before: null, after: summary(0.035) },
      ],
    },
    { ...past("Winter", january, 3), diff: [] },
  ]);
  const cards = screen.getAllByRole("heading", { level: 3 }).map((title) => {
    // The matches come in document order: title, date line, then the rows or the fallback
    // sentence. textContent joins a row's spans without spaces, hence "top_row12.5%→0.0%".
    const lines = title.closest("li")?.querySelectorAll("h3, p, li") ?? [];
    return [...lines].map(({ textContent }) => textContent);
  });
  expect(cards).toEqual([
    [
      "Spring",
      `${month(march)} · 12/20 drills done`,
      "top_row12.5%→0.0%",
      "left_indexnot measured→3.5%",
    ],
    [
      "Winter",
      `${month(january)} · 3/20 drills done`,
      "Nothing comparable was measured in both runs.",
    ],
  ]);
});

// Both cases lack entries but take different branches: an empty array is truthy and reaches the
// list component, while null stays with the screen's own message.
test.each([
  ["is empty", [], /^No past roadmaps yet/],
  ["couldn't be read", null, /^Past roadmaps need a connection/],
])("a history that %s says so", async (_name, history, message) => {
  await open(history);
  expect(screen.getByText(message)).toBeTruthy();
});
