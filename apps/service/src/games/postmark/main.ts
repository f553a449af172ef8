/*
 * Connects the rules of the postal game to keys, sound, notes and drawing. `start` sets up one
 * round: it builds the misses from stored progress, gives them to `createPost`, and returns the
 * handlers for keys, Backspace and time. Each handler first lets `post` decide, then brings the
 * typed line, the recorder and the note into step with the answer. Parcels leave by `send` or
 * `drop`, and the last loss leads to `finish`, which stores the misses again.
 */
import { element, nameOfKey, noteAt, playGame } from "@quillfield/game-sdk";
import "./postmark.css";
import { LOOKS } from "./parcels";
import { createPost, LOSSES, newKindOf, type Parcel, type Post, TRAIN_LOAD } from "./post";
import { createScene } from "./scene";

/** Before the names under which the player's missed keys are kept. */
const MISSED = "missed ";

/**
 * Made before any round, because `playGame` wants its `draw` at once; each round hands over its
 * own post with `scene.begin`.
 */
const scene = createScene();

void playGame({
  id: "postmark",
  title: "Postmark",
  lead: "Figures, signs and capitals travel by post. Type a parcel’s label before the belt carries it off.",
  rules: [
    "The first key picks the parcel. Every figure, sign and capital on it is worth a stamp.",
    "A wrong key jolts the belt. Take it back with Backspace, or it costs the parcel a stamp.",
    "Four parcels in the bin end the day. Each full train takes one out again.",
  ],
  unit: "stamps",
  draw: scene.draw,

  start({ recorder, sound, overlay, typedLine, progress, after, end }) {
    // `progress` is one flat record, so the prefix tells misses from other entries: `missed 7`
    // with the value 2 becomes the pair "7" and 2.
    const misses = new Map(
      Object.entries(progress).flatMap(([name, value]): [string, number][] =>
        name.startsWith(MISSED) ? [[name.slice(MISSED.length), value]] : [],
      ),
    );
    // `post` changes this same map while keys are typed, and `finish` reads it. A copy here would
    // lose what the round has taught.
    const post = createPost(Math.random, misses);
    const hud = createHud(post);
    const note = element("p", "note");
    overlay.append(hud.element, typedLine.element, note);
    scene.begin(post);
    // `shown` is the parcel on the typed line, `recorded` the one the recorder was last given.
    // They differ when the line has moved on but no key has been typed for the new parcel.
    let shown: Parcel | undefined;
    let recorded: Parcel | undefined;
    let hasStarted = false;

    function record(parcel: Parcel | undefined, character: string) {
      if (parcel && parcel !== recorded) recorder.show(parcel.text);
      recorded = parcel;
      recorder.key(character);
    }

    /** Puts the label to be typed next on the line. */
    function showNext() {
      const next = post.next();
      if (next && next !== shown) show(next);
    }

    function show(parcel: Parcel) {
      shown = parcel;
      typedLine.show(parcel.text);
    }

    /** Tells of a slip only as long as it stands. */
    function markSlip() {
      // The note is emptied only on the change from slipped to mended, so the old class must be
      // read before it is toggled. Otherwise a note about a new kind of label would vanish too.
      const { classList } = typedLine.element;
      if (classList.contains("slipped") && post.wrong === 0) note.textContent = "";
      classList.toggle("slipped", post.wrong > 0);
    }

    function announce(train: number) {
      // Trains 0 to 4 each bring a kind; from 5 on there is none, and the note stays as it is.
      const kind = newKindOf(train);
      if (kind) note.textContent = `New on the belt: ${LOOKS[kind].habit}`;
    }

    function send(parcel: Parcel) {
      scene.send(parcel);
      hud.update();
      note.textContent = "";
      sound.rush({ from: 240, to: 90, attack: 0.004, length: 0.12, gain: 0.5 });
      sound.play(
        { from: 150, to: 62, length: 0.16, gain: 0.4 },
        { from: noteAt(7), length: 0.25, gain: 0.12, after: 0.06, wave: "triangle" },
        { from: noteAt(9), length: 0.35, gain: 0.12, after: 0.14, wave: "triangle" },
      );
      // `post.type` has already counted this parcel, so the sixth gives 6 % 6 = 0 and the rest of
      // the function runs for a full train.
      if (post.sent % TRAIN_LOAD !== 0) return;
      // The whistle of the train that leaves.
      for (const [step, start] of [
        [10, 0.7],
        [12, 0.7],
        [10, 1],
        [12, 1],
      ] as const) {
        sound.play({ from: noteAt(step), attack: 0.03, length: 0.3, gain: 0.07, after: start });
      }
      // Has to come after the note was emptied above, or the news would be wiped out at once.
      announce(post.train());
    }

    // `post.move` has already removed the parcel and, if it was being typed, set `wrong` to 0;
    // that is why `markSlip` can clear the mark here.
    function drop(parcel: Parcel) {
      scene.drop(parcel);
      note.textContent = "";
      markSlip();
      hud.update();
      sound.play({ from: 175, to: 70, length: 0.5, gain: 0.3, wave: "triangle" });
      sound.rush({ from: 500, to: 160, attack: 0.01, length: 0.3, gain: 0.3, after: 0.35 });
      if (!post.isOver()) return;
      recorder.hold();
      typedLine.element.hidden = true;
      after(1.2, finish);
    }

    function finish() {
      // Keys that were typed right often enough are gone from `misses`. Their old entries must go
      // as well, or they would be back in the next round.
      for (const name of Object.keys(progress)) if (name.startsWith(MISSED)) delete progress[name];
      for (const [character, count] of misses) progress[MISSED + character] = count;
      // With no slips at all `worst` is undefined, which the insight below allows for.
      const [worst] = [...post.slips].sort((a, b) => b[1] - a[1]);
      end({
        score: post.score,
        headline: "The post has closed",
        figures: [
          { label: "Parcels sent", value: String(post.sent) },
          { label: "Trains filled", value: String(post.train()) },
        ],
        insight:
          worst && worst[1] > 1
            ? `${nameOfKey(worst[0])} went wrong ${worst[1]} times. More of it will come by post until it goes right.`
            : "",
      });
    }

    showNext();
    announce(0);
    recorder.run();
    return {
      type(character) {
        if (post.isOver() || post.isShocked()) return;
        const before = post.next();
        // Many type a space after the last word, out of habit.
        if (!post.current && character === " ") return;
        // Keys during a shock and a stray space have returned by now, so they don't set the belt
        // going.
        hasStarted = true;
        const answer = post.type(character);
        // Must run before `send`: if the last letter also mends a slip, a later call would erase
        // the announcement of a new kind.
        markSlip();
        if (answer.correct) {
          const { parcel, sent } = answer;
          // The first key may pick a parcel other than the foremost, whose label is then still on
          // the line.
          if (parcel !== shown) show(parcel);
          record(parcel, character);
          typedLine.advance(true);
          const step = 5 + (parcel.typed % 5);
          sound.play({ from: noteAt(step), length: 0.06, gain: 0.1, wave: "triangle" });
          if (sent) send(parcel);
          showNext();
        } else {
          record(before, character);
          // A wrong key doesn't advance the typed line, so the recorder takes it back straight
          // away. For the same reason `back` leaves both alone when it gets "slip".
          recorder.back();
          sound.play({ from: 120, to: 90, length: 0.12, gain: 0.2, wave: "square" });
          note.textContent = `${nameOfKey(character)} instead of ${nameOfKey(answer.wanted)}. Backspace mends it.`;
        }
      },
      back() {
        const taken = post.back();
        if (taken === "letter") {
          recorder.back();
          typedLine.back();
          // Once the first letter is taken back no parcel is chosen, and the line returns to the
          // foremost one.
          showNext();
        }
        markSlip();
      },
      tick(delta) {
        // Until the first key counts, `post.move` isn't called and the belt stands still.
        if (!hasStarted) return recorder.breathe();
        if (post.isOver()) return;
        for (const parcel of post.move(delta)) drop(parcel);
        showNext();
      },
    };
  },
});

function createHud(post: Post) {
  const score = element("p", "total");
  const bin = element("p", "bin");
  const bar = element("header", "hud");
  bar.append(score, bin);
  const update = () => {
    score.textContent = `${post.score} ${post.score === 1 ? "stamp" : "stamps"}`;
    // Rebuilds the whole row, so `update` has to be called after every change of `score` or
    // `lost`.
    bin.replaceChildren(
      "Bin",
      ...Array.from({ length: LOSSES }, (_, index) =>
        element("i", index < post.lost ? "lost" : ""),
      ),
    );
    bin.ariaLabel = `${post.lost} of ${LOSSES} parcels lost`;
  };
  update();
  return { element: bar, update };
}
