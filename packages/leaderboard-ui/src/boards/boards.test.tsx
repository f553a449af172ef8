// @vitest-environment jsdom
import type { CompetitionLeaderboardEntry } from "@quillfield/validators/competitions";
import { cleanup, render, screen, within } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { BoardTable } from "./board-table";
import { LeaderboardTable } from "./leaderboard-table";
import { initials, toneFor } from "./player-monogram";
import { Podium } from "./podium";
import { StandingRail } from "./standing-rail";

// Only Lottie is replaced, by an empty element; the rest of the design system stays real.
vi.mock(import("@quillfield/design-system"), async (load) => ({
  ...(await load()),
  Lottie: () => <i />,
}));
// Unmounts what a test rendered, so that the next test's queries don't find its rows.
afterEach(cleanup);

/**
 * The default score falls with the rank: rank 2 gives 98, rank 57 gives 43. The accuracy reads
 * 97.3% with one decimal and 97% when rounded.
 */
const entry = (
  rank: number,
  userName: string,
  score = 100 - rank,
): CompetitionLeaderboardEntry => ({
  rank,
  userName,
  score,
  wpm: 60,
  accuracy: 97.25,
  submittedAt: 0,
});
const ada = entry(1, "Ada");
const ben = entry(2, "Ben");
/**
 * Shares rank 2 with Ben, which tells matching by name from matching by rank.
 */
const cleo = entry(2, "Cleo");
const far = entry(57, "Zoe");

const items = () => screen.getAllByRole("listitem").map(({ textContent }) => textContent);

// The podium's items come as second, first, third, hence true, false, true for a user at rank 2.
test("players who share a rank: the board knows its user by name, podium and table by rank", () => {
  const entries = [ada, ben, cleo];
  const { unmount } = render(<BoardTable entries={entries} me={cleo} />);
  expect(items().map((text) => text?.includes("you"))).toEqual([false, false, true]);
  unmount();
  const podium = render(<Podium entries={entries} me={cleo} reducedMotion />);
  expect(items().map((text) => text?.includes("(you)"))).toEqual([true, false, true]);
  expect(items()[0]).toContain("2nd place: Ben, 98 points");
  podium.unmount();
  render(<LeaderboardTable board={{ language: "en", entries, me: cleo }} />);
  expect(screen.getAllByText("You")).toHaveLength(2);
});

test("a user below the rows that are shown stands at their end", () => {
  const { rerender } = render(<BoardTable entries={[ada, ben]} me={far} />);
  // The texts run together: rank 57, monogram Z, name Zoe, then the mark.
  expect(items().at(-1)).toMatch(/^57ZZoeyou/);
  rerender(<BoardTable entries={[]} me={far} />);
  expect(items()).toHaveLength(1);
  rerender(<BoardTable entries={[]} me={null} emptyText="Nobody." />);
  expect(screen.getByText("Nobody.")).toBeTruthy();
  // The limit cuts Ben off, so the gap row stands between Ada and Zoe. The slice below drops the
  // header row.
  rerender(<LeaderboardTable board={{ language: "en", entries: [ada, ben], me: far }} limit={1} />);
  const rows = screen.getAllByRole("row").map(({ textContent }) => textContent);
  expect(rows.slice(1)).toEqual(["1Ada6097%99", "⋯", "57ZoeYou6097%43"]);
});

// Ada leads with 99, so 97.5 lacks 1.5. A score of 120 at rank 2 is already above hers, and the
// gap stays at 0.0 instead of turning negative.
test.each([
  [null, /^No ranked run yet/],
  [ada, /You hold first/],
  [entry(2, "Ben", 97.5), /\+1\.5 to reach #1\./],
  [entry(2, "Ben", 120), /\+0\.0 to reach #1\./],
  [far, /97\.3%$/],
])("the standing of %o says what is missing", (me, text) => {
  render(<StandingRail board={{ entries: [ada, ben], me }} badges={[]} action={null} />);
  const card = screen.getByRole("region", { name: "Your standing" });
  const { textContent } =
    within(card).getByRole("heading").parentElement?.nextElementSibling ?? card;
  expect(textContent).toMatch(text);
});

test("a monogram takes the first and the last name, in the name's own colour", () => {
  expect(["red kite and owl", " ada ", "  "].map(initials)).toEqual(["RO", "A", "?"]);
  expect(toneFor("Ada")).toBe(toneFor("Ada"));
  // Asks for more than one colour, not five: with six tones, two names may share one.
  expect(new Set(["Ada", "Ben", "Cleo", "Dara", "Emil"].map(toneFor)).size).toBeGreaterThan(1);
});
