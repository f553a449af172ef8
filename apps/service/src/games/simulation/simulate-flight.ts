/*
 * Plays the slingshot game key by key, until the tanks are gone or the time limit is reached.
 */
import type { Random } from "@quillfield/game-sdk/random";
import { createFlight } from "../slingshot/flight";
import { createHands, LONGEST_RUN, type SimulatedRun, type Typist } from "./typist";

/** A flight of somebody who reads each phrase before typing it. */
export function simulateFlight(typist: Typist, random: Random): SimulatedRun {
  const flight = createFlight(random);
  const hands = createHands(typist, random);
  while (flight.tanks > 0 && hands.at < LONGEST_RUN * 1_000) {
    const { text, letters } = flight.burn;
    if (letters.length === 0) hands.read();
    // Arguments are evaluated from left to right, so `hit` has moved the clock before `hands.at`
    // is read.
    const { correct, launch } = flight.type(hands.hit(text[letters.length] ?? ""), hands.at);
    if (launch) continue;
    const isThrough = flight.isThrough();
    // Passed as `isStuck` too, so even a typist who never mends does so here.
    for (let back = hands.mend(correct, isThrough, isThrough); back > 0; back--) flight.back();
  }
  return { seconds: hands.at / 1_000, score: flight.score, reached: flight.world };
}
