// @vitest-environment jsdom
import { usePreferences } from "@quillfield/app-state";
import { cleanup, fireEvent, render, screen, within } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { useAcademyPractice } from "../practice/use-academy-practice";
import { opening, PassageDeck } from "./passage-deck";

// The practice store lives outside React, so unmounting doesn't reset it. Without close, a target
// opened by one test would still be there in the next.
afterEach(() => {
  cleanup();
  useAcademyPractice.getState().close();
});

/**
 * Numbered words keep each position distinct: words(3) gives "word0 word1 word2".
 */
const words = (count: number) => Array.from({ length: count }, (_, at) => `word${at}`).join(" ");
/**
 * Twenty words is past the sixteen-word preview, so a closed card never shows the full text. Both
 * cards carry the same text, which is why the checks look inside one named card.
 */
const items = ["A walk among trees", "British weather"].map((title, at) => ({
  id: `pp-${at}`,
  title,
  words: 20,
  chars: 130,
  text: words(20),
}));

// Checks both sides of the limit: 16 words come back unchanged, while 17 are cut to 16 with the
// ellipsis joined straight to the last word.
test("previews the first sixteen words", () => {
  expect(opening(words(16))).toBe(words(16));
  expect(opening(words(17))).toBe(`${words(16)}…`);
});

test("a card shows its own text and opens it for practice on the learner's layout", () => {
  usePreferences.setState({ keyboardLayout: "colemak" });
  render(<PassageDeck items={items} accent="#1DBD8E" eyebrow="Appendix E" />);
  const card = (name: string) => within(screen.getByRole("article", { name }));

  fireEvent.click(card("British weather").getByRole("button", { name: "Read it" }));
  expect(card("British weather").getByText(words(20))).toBeTruthy();
  expect(card("A walk among trees").queryByText(words(20))).toBeNull();

  fireEvent.click(card("British weather").getByRole("button", { name: "Practice" }));
  // The second card has index 1, hence pp-1. The layout is the one set in preferences above, which
  // shows that it is passed on with the text.
  expect(useAcademyPractice.getState().target).toEqual({
    kind: "passage",
    passageId: "pp-1",
    body: words(20),
    label: "British weather",
    eyebrow: "Appendix E",
    layout: "colemak",
  });
});

test("a target without text closes the practice", () => {
  const target = {
    kind: "lesson",
    lessonOrdinal: 1,
    screenOrdinal: 2,
    label: "",
    layout: "qwerty",
  } as const;
  // The action can be kept in a variable, but the state is read afresh after each call because
  // getState returns a snapshot.
  const { open } = useAcademyPractice.getState();
  open({ ...target, body: "fj" });
  // Proves that the first call did open something, so the null below must come from the second.
  expect(useAcademyPractice.getState().target).not.toBeNull();
  // Spaces and a line break count as no text, just as an empty body would.
  open({ ...target, body: " \n " });
  expect(useAcademyPractice.getState().target).toBeNull();
});
