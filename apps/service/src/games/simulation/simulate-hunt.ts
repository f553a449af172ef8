import type { Random } from "@quillfield/game-sdk/random";
import { createHunt, HOUR_SECONDS, SETTLE_SECONDS } from "../ghost-hunt/hunt";
import { createHands, LONGEST_RUN, type SimulatedRun, type Typist } from "./typist";

/** A night of somebody who types each ring on until the hour has its light. */
export function simulateHunt(typist: Typist, random: Random): SimulatedRun {
  const hunt = createHunt(random);
  const hands = createHands(typist, random);
  const run = () => ({ seconds: hands.at / 1_000, score: hunt.total, reached: hunt.hour });
  hands.read();
  while (hands.at < LONGEST_RUN * 1_000) {
    const { words, word, letter } = hunt.ring;
    const wanted = words[word]?.[letter] ?? " ";
    const isEnough = hunt.light + hunt.ring.light >= hunt.quota();
    let fate = hunt.atWordEnd() && isEnough ? hunt.close() : null;
    if (!fate) {
      const key = hands.hit(wanted);
      if (hunt.patience(hands.at) === 0) fate = hunt.leave();
      else {
        const { length } = hunt.fates;
        const answer = hunt.type(key, hands.at);
        fate = answer.fate;
        if (!answer.correct && hunt.fates.length === length && wanted !== " ") {
          hands.correct();
          hunt.back();
        }
      }
    }
    if (!fate) continue;
    hands.wait(SETTLE_SECONDS);
    const next = hunt.next();
    if (next === "dark") return run();
    if (next === "hour") hands.wait(HOUR_SECONDS);
    hands.read();
  }
  return run();
}
