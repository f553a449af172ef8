/*
 * Checks the rules of the post and the labels it gets, without any drawing or sound. The tests
 * play through `type`, `back` and `move`, as the game does, and read the state of the post
 * afterwards. Fixed seeds repeat the same labels on each run, so a failure can be replayed.
 */
import { createRandom } from "@quillfield/game-sdk/random";
import { describe, expect, test } from "vitest";
import { createLabels, type LabelKind, stampsOn } from "./labels";
import { createPost, LOSSES, type Post, TRAIN_LOAD } from "./post";

/**
 * The default map is made anew for each call, so misses from one test don't reach the next.
 */
const open = (misses = new Map<string, number>()) => createPost(createRandom(1), misses);

/** Types the label of the parcel that would fall first. */
function sendNext(post: Post) {
  const parcel = post.next();
  // Starts after the letters already typed, so it also finishes a parcel that was begun.
  for (const character of parcel?.text.slice(parcel.typed) ?? "") post.type(character);
  return parcel?.text ?? "";
}

/** Lets the belt run until a parcel falls. */
function loseOne(post: Post) {
  // `move` does the work in the condition, half a second at a time; the loop ends with the first
  // step that drops something.
  while (post.move(0.5).length === 0);
}

describe("a parcel", () => {
  test("is picked by its first key, and worth its figures, signs and capitals", () => {
    const post = open();
    // The second parcel can be picked because it is in full sight: a house label has at most ten
    // characters and is 26 wide, which puts the second at 62 - 26 - 4 = 32 or further on.
    const [, second] = post.parcels;
    const { text = "" } = second ?? {};
    for (const character of text) post.type(character);
    expect([post.sent, post.score]).toEqual([1, stampsOn(text)]);
    expect(post.parcels).not.toContain(second);
    expect(["12 Elm St.", "a@b"].map(stampsOn)).toEqual([5, 1]);
  });

  test("waits for its right key while the belt jumps, and Backspace sets the belt back", () => {
    // Answers where the first parcel lies one second after some wrong keys and some Backspaces.
    const at = (keys: number, backs: number) => {
      const post = open();
      const [first = "", second = ""] = post.next()?.text ?? "";
      post.type(first);
      // No label contains "~", so it is wrong everywhere.
      for (let key = 0; key < keys; key++) expect(post.type("~").correct).toBe(false);
      for (let back = 0; back < backs; back++) expect(post.back()).toBe("slip");
      expect(post.type(second).correct).toBe(true);
      // Several wrong keys in a row count as one slip, under the character that was wanted. Misses
      // of a space aren't counted, so the seed must give a label whose second character is
      // something else.
      expect(post.slips).toEqual(keys > 0 ? new Map([[second, 1]]) : new Map());
      // One second is enough for the whole jump: three jolts make 6.6, and the belt may catch up
      // 40 a second.
      post.move(1);
      return post.parcels[0]?.at ?? 0;
    };
    const untouched = at(0, 0);
    expect(at(3, 3)).toBeCloseTo(untouched);
    expect(at(3, 1)).toBeGreaterThan(at(1, 0));
    expect(at(1, 0)).toBeGreaterThan(untouched);
  });

  test.each([
    ["left as they are", 1, "~~"],
    ["taken back", 0, "~~<<"],
    ["taken back but for one", 1, "~~<"],
  ])("with slips %s loses %i of its stamps", (_how, lost, keys) => {
    const post = open();
    const { text = "", stamps = 0 } = post.next() ?? {};
    // "<" stands for Backspace. Slips come before the first letter here, and the right key that
    // picks the parcel pays one stamp for them, however many are left.
    for (const key of keys) {
      if (key === "<") post.back();
      else post.type(key);
    }
    for (const character of text) post.type(character);
    expect([post.sent, post.score]).toEqual([1, stamps - lost]);
  });

  test("that falls while it is typed takes the next keys along", () => {
    const post = open();
    post.type(post.next()?.text.charAt(0) ?? "");
    loseOne(post);
    expect(post.isShocked()).toBe(true);
    // Longer than the shock of 0.6 seconds. The loss after it finds no parcel being typed, so no
    // new shock begins.
    post.move(0.7);
    expect(post.isShocked()).toBe(false);
    loseOne(post);
    expect(post.isShocked()).toBe(false);
  });

  test("can be left for another once its letters are taken back", () => {
    const post = open();
    const [first, second] = post.parcels;
    post.type(first?.text.charAt(0) ?? "");
    // The array is filled from left to right, so `current` is read before and after the Backspace.
    expect([post.current, post.back(), post.current]).toEqual([first, "letter", null]);
    post.type(second?.text.charAt(0) ?? "");
    expect(post.current).toBe(second);
  });
});

test("the day ends with the fourth parcel lost, and a full train takes one back", () => {
  const post = open();
  for (let lost = 1; lost < LOSSES; lost++) loseOne(post);
  expect(post.isOver()).toBe(false);
  for (let sent = 0; sent < TRAIN_LOAD; sent++) sendNext(post);
  // Three are lost, and the sixth parcel sent fills a train and brings that down to two. Two more
  // make four, which ends the day.
  expect([post.lost, post.train()]).toEqual([LOSSES - 2, 1]);
  loseOne(post);
  loseOne(post);
  expect(post.isOver()).toBe(true);
});

test("the belt goes faster with each parcel sent, and slower with each one lost", () => {
  const post = open();
  const before = post.pace;
  sendNext(post);
  const after = post.pace;
  // The pace goes from 7 to 7 × 1.04 = 7.28, and the loss then brings it to about 6.7.
  expect(after).toBeGreaterThan(before);
  loseOne(post);
  expect(post.pace).toBeLessThan(after);
});

describe("labels", () => {
  const kinds: LabelKind[] = ["house", "name", "price", "code", "express"];

  test.each(kinds)("of the kind “%s” fit a parcel and any keyboard, and begin apart", (kind) => {
    const write = createLabels(createRandom(3), new Map());
    const taken: string[] = [];
    for (let count = 0; count < 200; count++) {
      const { text } = write([kind], taken.slice(-3));
      // Three to eighteen printable ASCII characters, the first of them not a space: the game
      // ignores a space while no parcel is chosen.
      expect(text).toMatch(/^[!-~][ -~]{2,17}$/);
      expect(taken.slice(-3)).not.toContain(text.charAt(0));
      expect(stampsOn(text)).toBeGreaterThan(0);
      // Comes after the checks, or the label would be compared with its own first character.
      taken.push(text.charAt(0));
    }
  });

  test("bring more of the keys that went wrong of late", () => {
    // Without misses all four drafts score 0 and the first is kept, so the empty map shows how
    // often a 7 turns up by chance.
    const sevens = (misses: Map<string, number>) => {
      const write = createLabels(createRandom(3), misses);
      const texts = Array.from({ length: 200 }, () => write(kinds, []).text);
      return texts.filter((text) => text.includes("7")).length;
    };
    expect(sevens(new Map([["7", 2]]))).toBeGreaterThan(2 * sevens(new Map()));
  });
});
