// @vitest-environment jsdom
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { QuizQuestion } from "../theory/book-types";
import { QuizCheck } from "./quiz-check";

/**
 * The right options are B, C and A in turn, so the choices 1, 2, 0 answer everything correctly.
 */
const QUESTIONS: QuizQuestion[] = [1, 2, 0].map((answerIndex, at) => ({
  id: `q${at}`,
  sectionId: "s",
  prompt: `Question ${at}`,
  options: ["A", "B", "C", "D"],
  answerIndex,
  explanation: `Because ${at}`,
}));

const onPassed = vi.fn();
const onAsking = vi.fn();
const user = userEvent.setup();
// Every test starts on the first question of a freshly mounted check.
beforeEach(() => {
  render(
    <QuizCheck questions={QUESTIONS} accent="#3C93FA" onAsking={onAsking} onPassed={onPassed} />,
  );
});
afterEach(() => {
  cleanup();
  // The mocks are shared by the whole module, so their calls would otherwise add up across tests.
  vi.clearAllMocks();
});

/** Chooses by keyboard alone, from where each question puts the focus. */
async function answer(...choices: number[]) {
  for (const choice of choices) {
    // A choice of 2 becomes two arrow presses, a space and Enter. The arrows move the focus, the
    // space chooses, and Enter presses the button, which takes the focus once an answer is in.
    await user.keyboard(`${"{ArrowDown}".repeat(choice)} {Enter}`);
  }
}

test("the arrow keys look at the options, and the first choice is final", async () => {
  // From A down to B, back to A, then up past the start and round to D.
  await user.keyboard("{ArrowDown}{ArrowUp}{ArrowUp}");
  expect(document.activeElement).toBe(screen.getByLabelText("D"));
  expect(screen.getByRole<HTMLButtonElement>("button").disabled).toBe(true);
  await user.keyboard(" ");
  expect(screen.getByText("Because 0")).toBeTruthy();
  // Matched by its beginning, because an answered option can carry hidden words after its letter.
  await user.click(screen.getByLabelText(/^B/));
  expect(screen.getByLabelText<HTMLInputElement>(/^D/).checked).toBe(true);
});

test("asks until the last question is confirmed, and again when it is retaken", async () => {
  await answer(1, 0);
  expect(onAsking).toHaveBeenLastCalledWith(true);
  await answer(3);
  expect(onAsking).toHaveBeenLastCalledWith(false);
  await user.click(screen.getByRole("button", { name: "Retake the check" }));
  expect(onAsking).toHaveBeenLastCalledWith(true);
});

// Three and two right answers out of three pass and are reported; one is not.
test.each([
  [[1, 2, 0], "Full marks.", [[3, 3]]],
  [[1, 2, 3], "Got it.", [[2, 3]]],
  [[1, 0, 3], "Worth another read.", []],
])("%j ends in %j", async (choices, headline, reports) => {
  await answer(...choices);
  expect(screen.getByRole("heading").textContent).toBe(headline);
  expect(onPassed.mock.calls).toEqual(reports);
});

test("a retake starts over, and reports again only when it passes", async () => {
  await answer(1, 2, 3);
  await user.click(screen.getByRole("button", { name: "Retake the check" }));
  expect(screen.getByText("Quick check · 1 of 3")).toBeTruthy();
  // All three are wrong this time, so the single report is still the one from the first run, which
  // passed with two.
  await answer(0, 0, 1);
  expect(screen.getByText("0 out of 3 correct")).toBeTruthy();
  expect(onPassed).toHaveBeenCalledTimes(1);
});
