import type { Random } from "@quillfield/game-sdk/random";
import { createLabels, type LabelKind, stampsOn } from "./labels";

/** So many parcels may fall off the belt's end. */
export const LOSSES = 4;
/** Each train takes so many parcels, and the next one brings a new kind of label. */
export const TRAIN_LOAD = 6;

/** The belt is 100 long. */
const BELT = 100;
const GAP = 4;
/** Where the first parcels lie, so that there is something to type at once. */
const START = 62;
/** How far a wrong key makes the belt jump, until Backspace sets it back. */
const JOLT = 2.2;
/** With fewer parcels in full sight, the belt runs on until there is something to choose from. */
const FEWEST = 3;
const RUSH = 45;
/** A parcel further on than this is in danger, and the belt never hurries it. */
const SAFE = 62;

/** Whoever loses the parcel under their hands types on for a moment. */
const SHOCK_SECONDS = 0.6;

/** In words per minute, of labels that take about half as long again as plain words. */
const FIRST_PACE = 7;
const FASTER = 1.04;
const SLOWER = 0.92;

const KINDS: readonly LabelKind[] = ["house", "name", "price", "code", "express"];

export interface Parcel {
  text: string;
  kind: LabelKind;
  /** What it is worth: slips that are left on it take some. */
  stamps: number;
  /** Of its front edge on the belt. */
  at: number;
  width: number;
  /** Letters typed. */
  typed: number;
}

export const widthOf = (text: string) => 7 + text.length * 1.9;

const isInSight = ({ at, width }: Parcel) => at >= width;

export type Answer =
  { correct: true; parcel: Parcel; sent: boolean } | { correct: false; wanted: string };

/** The rules of a day at the post: type a parcel's label before the belt carries it off. */
export function createPost(random: Random, misses: Map<string, number>) {
  const labels = createLabels(random, misses);
  let jolt = 0;
  let shock = 0;
  const post = {
    parcels: [] as Parcel[],
    /** The one being typed, if any. */
    current: null as Parcel | null,
    /** The keys since the last right one, as far as they weren't taken back. */
    wrong: 0,
    sent: 0,
    lost: 0,
    score: 0,
    pace: FIRST_PACE,
    slips: new Map<string, number>(),

    train: () => Math.floor(post.sent / TRAIN_LOAD),
    isOver: () => post.lost >= LOSSES,
    /** Whether keys still belong to a parcel that has fallen: they are nobody's. */
    isShocked: () => shock > 0,
    /** What is typed next: the parcel chosen, or the one that will fall first. */
    next: (): Parcel | undefined => post.current ?? post.parcels[0],

    type(character: string): Answer {
      const wanted = post.next();
      const parcel =
        post.current ??
        post.parcels.find(
          (each) => each.text.startsWith(character) && (each === wanted || isInSight(each)),
        );
      if (!parcel || parcel.text[parcel.typed] !== character) return slip(wanted);
      // Worth more to anybody than the time that Backspace takes.
      if (post.wrong > 0) parcel.stamps = Math.max(0, parcel.stamps - 1);
      post.wrong = 0;
      post.current = parcel;
      parcel.typed += 1;
      calm(character);
      if (parcel.typed < parcel.text.length) return { correct: true, parcel, sent: false };
      send(parcel);
      return { correct: true, parcel, sent: true };
    },

    /** Takes back a wrong key, or else a letter. A parcel without any can be left for another. */
    back(): "slip" | "letter" | null {
      if (post.wrong > 0) {
        post.wrong -= 1;
        jolt -= JOLT;
        return "slip";
      }
      if (!post.current) return null;
      post.current.typed -= 1;
      if (post.current.typed === 0) post.current = null;
      return "letter";
    },

    /** Moves the belt on, and answers the parcels that fell off its end. */
    move(seconds: number): Parcel[] {
      shock = Math.max(0, shock - seconds);
      const jump = Math.max(-seconds * 40, Math.min(jolt, seconds * 40));
      jolt -= jump;
      const [first] = post.parcels;
      const waiting = post.parcels.filter(isInSight).length;
      const mayRush = waiting < FEWEST && (first?.at ?? 0) < SAFE;
      const way = (mayRush ? RUSH : speed()) * seconds + jump;
      for (const parcel of post.parcels) parcel.at += way;

      const fallen = post.parcels.filter(({ at, width }) => at - width / 2 > BELT);
      for (const parcel of fallen) lose(parcel);
      fill();
      return fallen;
    },
  };

  /** So that somebody who types at the pace, and reads each label first, sends all parcels. */
  function speed() {
    const secondsEach = 0.9 + (7 * 12) / post.pace;
    return (widthOf("1234567") + GAP) / secondsEach;
  }

  function slip(wanted: Parcel | undefined): Answer {
    const character = wanted?.text[wanted.typed] ?? "";
    jolt += JOLT;
    // Every label has its spaces: there can't be more of them.
    if (post.wrong === 0 && character !== " ") {
      post.slips.set(character, (post.slips.get(character) ?? 0) + 1);
      misses.set(character, Math.min(5, (misses.get(character) ?? 0) + 1));
    }
    post.wrong += 1;
    return { correct: false, wanted: character };
  }

  /** Some right keys make up for a miss. */
  function calm(character: string) {
    const left = (misses.get(character) ?? 0) - 0.25;
    if (left > 0) misses.set(character, left);
    else misses.delete(character);
  }

  function remove(parcel: Parcel) {
    post.parcels = post.parcels.filter((other) => other !== parcel);
    if (post.current === parcel) {
      post.current = null;
      post.wrong = 0;
    }
  }

  function send(parcel: Parcel) {
    remove(parcel);
    post.sent += 1;
    post.score += parcel.stamps;
    if (post.sent % TRAIN_LOAD === 0) post.lost = Math.max(0, post.lost - 1);
    post.pace *= FASTER;
    fill();
  }

  function lose(parcel: Parcel) {
    if (post.current === parcel) shock = SHOCK_SECONDS;
    remove(parcel);
    post.lost += 1;
    post.pace *= SLOWER;
  }

  function fill() {
    for (;;) {
      const last = post.parcels.at(-1);
      const end = last ? last.at - last.width - GAP : post.sent + post.lost === 0 ? START : 0;
      if (end < 0) return;
      const taken = post.parcels.map(({ text }) => text.charAt(0));
      const { kind, text } = labels(kindsIn(post.train()), taken);
      const width = widthOf(text);
      post.parcels.push({ text, kind, stamps: stampsOn(text), at: end, width, typed: 0 });
    }
  }

  fill();
  return post;
}

/** The newest kind twice as often as the others. */
function kindsIn(train: number): LabelKind[] {
  const known = KINDS.slice(0, train + 1);
  return [...known, ...known.slice(-1)];
}

/** What a train brings that was not there before. */
export const newKindOf = (train: number): LabelKind | undefined => KINDS[train];

export type Post = ReturnType<typeof createPost>;
