/*
 * Plays the ghost hunt on two clocks: that of the hands, which gives the length of the run, and
 * that of the game, which leaves out the pauses.
 */
import type { Random } from "@quillfield/game-sdk/random";
import { createHunt, NEWS_SECONDS, SETTLE_SECONDS } from "../ghost-hunt/hunt";
import { createHands, LONGEST_RUN, type SimulatedRun, type Typist } from "./typist";

/** A night of somebody who types each ring on until its ghost is caught. */
export function simulateHunt(typist: Typist, random: Random): SimulatedRun {
  const hunt = createHunt(random);
  const hands = createHands(typist, random);
  /** Seconds for which the run's clock stood still. */
  let held = 0;
  // A `hold` adds the same to both terms, so this stands still: 10 seconds before a hold of 2 is
  // 12 - 2 = 10 after it.
  const clock = () => hands.at - held * 1_000;
  const hold = (seconds: number) => {
    hands.wait(seconds);
    held += seconds;
  };

  hands.read();
  while (hands.at < LONGEST_RUN * 1_000) {
    const { words, word, typed } = hunt.ring;
    const text = words[word] ?? "";
    const key = hands.hit(text[typed.length] ?? " ");
    // Once the time is up the key isn't typed; the ring is closed instead.
    const { correct, fate } =
      hunt.timeLeft(clock()) > 0 ? hunt.type(key, clock()) : { correct: true, fate: hunt.close() };
    if (!fate) {
      // Read from the hunt again, since the key may have changed what is typed.
      const isLast = hunt.ring.typed.length >= text.length;
      for (let back = hands.mend(correct, isLast); back > 0; back--) hunt.back();
      continue;
    }
    hold(SETTLE_SECONDS);
    const next = hunt.next(clock());
    if (next === "dark") break;
    if (next === "hour") hold(NEWS_SECONDS);
    hands.read();
  }
  return { seconds: hands.at / 1_000, score: hunt.total, reached: hunt.hour };
}
