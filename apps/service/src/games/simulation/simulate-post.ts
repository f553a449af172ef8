import type { Random } from "@quillfield/game-sdk/random";
import { createPost } from "../postmark/post";
import { createHands, LATE, LONGEST_RUN, type SimulatedRun, type Typist } from "./typist";

const FRAME_MS = 50;

/** A day of somebody who types whatever would fall first. */
export function simulatePost(typist: Typist, random: Random): SimulatedRun {
  const post = createPost(random, new Map());
  const hands = createHands(typist, random);
  let at = 0;
  /** Lets the belt run for as long as the hands have taken. */
  const catchUp = () => {
    for (; at < hands.at; at += FRAME_MS) post.move(FRAME_MS / 1_000);
  };
  while (!post.isOver() && at < LONGEST_RUN * 1_000) {
    const parcel = post.next();
    if (!parcel) break;
    const { text, typed } = parcel;
    if (typed === 0 && post.wrong === 0) hands.read();
    // Who hasn't seen the slip yet types on; without Backspace, the right key is the way out.
    const astray = post.wrong < LATE ? post.wrong : 0;
    const key = hands.hit(text[typed + astray] ?? text[typed] ?? "");
    catchUp();
    if (post.isOver() || post.next() !== parcel) continue;
    const { correct } = post.type(key);
    const isLast = parcel.typed + post.wrong >= text.length;
    for (let back = hands.mend(correct, isLast); back > 0; back--) post.back();
    catchUp();
  }
  return { seconds: at / 1_000, score: post.score, reached: post.sent };
}
