import { describe, expect, test } from "vitest";
import { GameSaveDataInput } from "../game-calls";
import { issuesOf } from "../testing/issues-of";
import {
  AdminGameSummary,
  GameCatalogEntry,
  GameLeaderboardResponse,
  GameSaveBody,
  utf8ByteLength,
} from ".";

test.each([
  ["a".repeat(65_536), true],
  ["a".repeat(65_537), false],
  ["€".repeat(21_846), false],
  ["😀".repeat(16_384), true],
])("a save is capped in UTF-8 bytes", (data, passes) => {
  const tooLarge = passes ? [] : ["data: save data exceeds 65536 bytes"];
  expect(issuesOf(GameSaveBody, { data })).toEqual(tooLarge);
  const refused = passes ? [] : ["data: save data too large"];
  expect(issuesOf(GameSaveDataInput, { gameId: "snake", data })).toEqual(refused);
});

test("a lone surrogate counts as the replacement character", () => {
  expect(utf8ByteLength("\ud800")).toBe(3);
});

test("a board keeps its other entries when one can't be read", () => {
  const figures = { score: 1, wpm: null, accuracy: null, achievedAt: 0, isViewer: false };
  const [ada, nobody, ben] = ["Ada", "", "Ben"].map((userName, index) => ({
    rank: index + 1,
    userName,
    ...figures,
  }));
  const board = { entries: [ada, nobody, null, ben], me: null, total: 4 };
  expect(GameLeaderboardResponse.parse(board).entries).toEqual([ada, ben]);
});

describe("GameCatalogEntry", () => {
  const entry = {
    id: "snake",
    title: "Snake",
    version: "1",
    size_bytes: 1,
    content_hash: "x",
    description: null,
  };
  const art = { hash: "a".repeat(64), mime: "image/png", width: 1, height: 1 };

  test.each([
    [undefined, null],
    [art, art],
    [{ ...art, hash: "A".repeat(64) }, null],
    [{ ...art, mime: "image/gif" }, null],
  ])("with the art %j still parses", (thumbnail, parsed) => {
    expect(GameCatalogEntry.parse({ ...entry, thumbnail }).thumbnail).toEqual(parsed);
  });

  test("parses without the field, while the administration refuses bad art", () => {
    expect(GameCatalogEntry.parse(entry).thumbnail).toBeNull();
    const { thumbnail } = AdminGameSummary.shape;
    expect(thumbnail.safeParse({ ...art, mime: "image/gif" }).success).toBe(false);
  });
});
