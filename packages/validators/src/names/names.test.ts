/*
 * Tries the rules for names on real scripts and emoji, on names with nothing to see, and on names
 * that need repair. The later tests check that schemas elsewhere apply these rules, and that a
 * stored name is cleaned where a new one would be refused.
 */
import { expect, test } from "vitest";
import { CompetitionLeaderboardResponse, CompetitionPatchBody } from "../competitions";
import { LeagueCreateBody, LeaguePatchBody } from "../leagues";
import { LibraryCategoryRenameBody, LibraryTextPatchBody } from "../library";
import { ThrowdownPatch, ThrowdownPatchInput } from "../throwdowns";
import { publicName } from ".";

/**
 * Gives the cleaned name, or null for a refused one.
 */
const read = (name: string) => publicName(64).safeParse(name).data ?? null;

const entry = { rank: 1, userName: "", wpm: 60, accuracy: 98, score: 59, submittedAt: 0 };

test.each([
  "Ada Lovelace",
  "山田\u3000太郎",
  "葛\u{E0100}城",
  "דָּוִד בֶּן־גּוּרִיּוֹן",
  "بِسْمِ اللّٰه",
  "می\u200Cخواهم",
  "क्षत्रिय ज्ञ",
  "ജോണ്\u200D",
  "Nguyễn Thị Hồng".normalize("NFD"),
  "น้ำผึ้ง ปี่",
  "လျှို့ဝှက်",
  "བསྒྲུབས",
  "👩🏽\u200D🚀 and 👨\u200D👩\u200D👧\u200D👦",
  "❤️\u200D🔥 1️⃣",
  "🏴\u{E0067}\u{E0062}\u{E0073}\u{E0063}\u{E0074}\u{E007F} Skye",
  "🏴\u200D☠️",
])("%s keeps its name", (name) => {
  // The wide space is the one change expected: it counts as a gap and becomes a plain space.
  // Joiners, variation selectors and the flag's tags must survive.
  expect(read(name)).toBe(name.replace("\u3000", " "));
});

// Each of these consists of gaps, hidden characters or leading marks alone, so cleaning leaves an
// empty string, which is refused.
test.each([
  ["blanks", " \u00A0\u2003\u3000\n"],
  ["a blank Braille cell", "\u2800"],
  ["Hangul fillers", "\u3164\u115F\u1160\uFFA0"],
  ["joiners", "\u200B\u200C\u200D\u2060\uFEFF"],
  ["tags", "\u{E0041}\u{E0064}\u{E0061}"],
  ["directions", "\u202E\u2066\u200F\u061C"],
  ["accents without a letter", "\u0301\u0489\uFE0F"],
  ["nothing at all", ""],
])("%s are no name", (_, name) => {
  expect(read(name)).toBeNull();
});

// Five marks in a row may stay, and joiners count among them: of the 40 joined pairs, three marks
// and two joiners are left. In the last case the space goes too, since whitespace is stripped
// along with leading marks.
test.each([
  ["written backwards", "\u202EadA\u202C", "adA"],
  ["isolated and never closed", "Ada\u2067", "Ada"],
  ["over two lines", "Ada\r\nwon", "Ada won"],
  ["with a wide gap", `Ada${"\u2800".repeat(20)}won`, "Ada won"],
  ["with hidden letters", "Ada\u{E0061}\u{E0062}\u3164\u00AD\0", "Ada"],
  ["with half a character", "Ada\uD83D", "Ada"],
  ["under a pile of accents", `A${"\u0301".repeat(40)}da`, `A${"\u0301".repeat(5)}da`],
  [
    "under a pile that is joined",
    `A${"\u0E49\u200D".repeat(40)}`,
    "A\u0E49\u200D\u0E49\u200D\u0E49",
  ],
  ["with an accent for its neighbour", "\u0336 Ada", "Ada"],
])("a name %s is put right", (_, name, expected) => {
  expect(read(name)).toBe(expected);
});

test.each([
  [LeagueCreateBody, "name"],
  [LeaguePatchBody, "name"],
  [ThrowdownPatch, "title"],
  [ThrowdownPatchInput.omit({ throwdownId: true }), "title"],
  [CompetitionPatchBody, "title"],
  [LibraryTextPatchBody, "name"],
  [LibraryCategoryRenameBody, "name"],
])("whatever others see by its name has one (%#)", (body, field) => {
  expect(body.safeParse({ [field]: "Friday sprint" }).success).toBe(true);
  expect(body.safeParse({ [field]: "\u2800" }).success).toBe(false);
});

test("a name from before the rule is read, and hides nothing", () => {
  const players = ["\u202EadA", "\u2800"].map((userName) => ({ ...entry, userName }));
  const answer = { language: "en", entries: players, me: null };
  const { entries } = CompetitionLeaderboardResponse.parse(answer);
  // The second name comes out empty instead of failing the whole leaderboard.
  expect(entries.map(({ userName }) => userName)).toEqual(["adA", ""]);
});

test("a name is measured as it will be shown", () => {
  // The input has 66 characters, but the space and the hidden one are gone before the length is
  // checked against 64.
  expect(read(` ${"a".repeat(64)}\u200B`)).toBe("a".repeat(64));
  expect(read("a".repeat(65))).toBeNull();
});
