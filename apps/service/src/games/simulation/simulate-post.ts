import type { Random } from "@quillfield/game-sdk/random";
import { createPost } from "../postmark/post";
import { createHands, LONGEST_RUN, type SimulatedRun, type Typist } from "./typist";

/** Figures and signs take longer than the letters of a text, and go wrong more often. */
const SIGN_SHARE = 1.6;

/** A day of somebody who types whatever would fall first. */
export function simulatePost({ speed, slips }: Typist, random: Random): SimulatedRun {
  const post = createPost(random, new Map());
  const plain = createHands({ speed, slips }, random);
  const careful = createHands({ speed: speed / SIGN_SHARE, slips: slips * SIGN_SHARE }, random);
  let at = 0;
  /** Passes the time that the hands have taken since. */
  const pass = (hands: typeof plain, act: () => string) => {
    const before = hands.at;
    const key = act();
    const seconds = (hands.at - before) / 1_000;
    for (let left = seconds; left > 0; left -= 0.05) post.move(Math.min(left, 0.05));
    at += seconds;
    return key;
  };
  while (!post.isOver() && at < LONGEST_RUN) {
    const parcel = post.next();
    if (!parcel) break;
    const wanted = parcel.text[parcel.typed] ?? "";
    const hands = /[a-z ]/.test(wanted) ? plain : careful;
    if (parcel.typed === 0 && !post.isWrong) {
      pass(hands, () => {
        hands.read();
        return "";
      });
    }
    const key = pass(hands, () => hands.hit(wanted));
    if (post.isOver() || post.next() !== parcel) continue;
    if (post.type(key).correct) continue;
    pass(hands, () => {
      hands.correct();
      return "";
    });
    post.back();
  }
  return { seconds: at, score: post.score, reached: post.sent };
}
