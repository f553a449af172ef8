/*
 * Checks the order in which createTurns runs pieces when one user brings many before others bring
 * theirs, and that a failing piece doesn't stop the rest.
 */
import { setImmediate } from "node:timers/promises";
import { expect, test } from "vitest";
import { createTurns } from "./turns";

test("who brings much is held up by others, and holds up nobody", async () => {
  const turns = createTurns();
  const done: string[] = [];
  const bring = (who: string, piece: string) =>
    turns.take(who, async () => {
      await setImmediate();
      done.push(piece);
      if (piece === "ada 2") throw new Error("This one fails");
    });
  const pieces = ["ada 1", "ada 2", "ada 3", "ada 4"].map((piece) => bring("ada", piece));
  // The first piece began within take itself, so three of the four still wait.
  expect(turns.countWaiting("ada")).toBe(3);
  pieces.push(bring("ben", "ben 1"), bring("ben", "ben 2"), bring("cy", "cy 1"));
  const results = await Promise.allSettled(pieces);
  // After "ada 2" ada goes back behind ben and cy, so each round takes one piece from everyone who
  // waits.
  expect(done).toEqual(["ada 1", "ada 2", "ben 1", "cy 1", "ada 3", "ben 2", "ada 4"]);
  expect(results.filter(({ status }) => status === "rejected")).toHaveLength(1);
});
