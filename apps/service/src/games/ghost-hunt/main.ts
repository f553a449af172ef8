/*
 * Joins the rules of the hunt to the screen, the sounds and the recorder. A run goes in a circle:
 * meet shows a ring, type and back pass keys to the hunt and show what came of them, settle shows
 * the ghost's fate, and goOn leads to the next ghost, to an hour card or to finish. The flag awake
 * is set only between meet and settle, which keeps keys and ticks out of the pauses. The hunt
 * changes first, and the display is then read from it.
 */
import { element, nameOfKey, noteAt, playGame } from "@quillfield/game-sdk";
import "./ghost-hunt.css";
import { LOOKS } from "./ghosts";
import {
  CANDLE_SECONDS,
  createHunt,
  ESCAPE_SECONDS,
  type Fate,
  FULL_RING_LIGHT,
  HOUR_LIGHT,
  type Hunt,
  NEWS_SECONDS,
  NIGHT_HOURS,
  SETTLE_SECONDS,
} from "./hunt";
import { createScene } from "./scene";

/**
 * Hours count on through the nights: 0 is "Midnight", 5 is "5 o’clock", 6 is "Midnight, night 2"
 * and 7 is "1 o’clock, night 2".
 */
function clockTime(hour: number) {
  const time = hour % NIGHT_HOURS === 0 ? "Midnight" : `${hour % NIGHT_HOURS} o’clock`;
  const night = Math.floor(hour / NIGHT_HOURS) + 1;
  return night === 1 ? time : `${time}, night ${night}`;
}

/**
 * Made once, outside of start, since its draw function is handed over before there is a hunt. Each
 * run then gives it its own hunt through begin.
 */
const scene = createScene();

void playGame({
  id: "ghost-hunt",
  title: "Ghost Hunt",
  lead: "Every ghost in this house is a way to mistype. Light a ring of candles around it, word by word.",
  rules: [
    "Each right word lights a candle, and every letter of it is worth one light.",
    "A word left wrong leaves its candle dark. Backspace mends it and costs only the time.",
    `The candles burn for ${CANDLE_SECONDS / 60} minutes. Each hour asks for more light: bring it together, and you get ${HOUR_LIGHT} more.`,
  ],
  unit: "light",
  draw: scene.draw,

  start({ recorder, sound, overlay, typedLine, after, end }) {
    const hunt = createHunt(Math.random);
    const hud = createHud(hunt);
    const label = element("p", "guest");
    const card = element("p", "card");
    overlay.append(hud.element, label, typedLine.element, card);
    scene.begin(hunt);
    let awake = false;
    /** Where the line is, counted in letters and spaces. */
    let caret = 0;

    function showPlace(correct: boolean) {
      // The place is the length of the words left behind, with a space each, plus the typed
      // letters that fit the word. With "owl bat" and "ba" typed of the second word it is 3 + 1 +
      // 2 = 6. Surplus letters are taken off, so the line waits at the word's end.
      const { words, word, typed } = hunt.ring;
      const letter = typed.length - hunt.surplus();
      const place = words.slice(0, word).reduce((sum, { length }) => sum + length + 1, letter);
      // A space typed early leaves the rest of its word behind.
      for (; caret < place; caret += 1) typedLine.advance(correct);
    }

    /** Answers whether any is left. */
    function showTime(): boolean {
      const left = hunt.timeLeft(recorder.elapsed());
      hud.setTime(left);
      scene.setTime(left / CANDLE_SECONDS);
      return left > 0;
    }

    function introduce() {
      const { name, habit } = LOOKS[hunt.ring.kind];
      label.textContent = `${name}: ${habit}`;
    }

    // The typed line gets the whole ring at once, but the recorder gets one word at a time; type
    // hands it the later ones.
    function meet() {
      const { kind, words } = hunt.ring;
      scene.appear(kind);
      introduce();
      typedLine.show(words.join(" "));
      recorder.show(words[0] ?? "");
      recorder.run();
      awake = true;
      caret = 0;
    }

    // The hunt has settled by now, so hunt.light already holds the ring's light. Its ring stays in
    // place until goOn, which is why the kind and the full ring can still be read here.
    function settle(fate: Fate) {
      awake = false;
      recorder.hold();
      scene.settle(fate);
      hud.update(hunt.light);
      if (fate === "caught") {
        if (hunt.isFull()) label.textContent = `Every candle burns: ${FULL_RING_LIGHT} light more`;
        for (const [index, step] of [7, 9, 10, 12].entries()) {
          sound.play({ from: noteAt(step), length: 0.7, gain: 0.16, after: index * 0.08 });
        }
      } else {
        // The escape has already taken its seconds, so this also brings the clock up to date. If
        // nothing is left, the message leaves the loss out.
        const loss = showTime() ? `, and ${ESCAPE_SECONDS} seconds with it` : "";
        label.textContent = `${LOOKS[hunt.ring.kind].name} got away${loss}.`;
        sound.rush({ from: 900, to: 200, attack: 0.02, length: 0.5, gain: 0.35 });
        sound.play({ from: 294, to: 147, length: 0.8, gain: 0.22, wave: "triangle" });
      }
      after(SETTLE_SECONDS, goOn);
    }

    function goOn() {
      // This comes first because it replaces the ring and may change the hour, and everything
      // below reads the new ones. When the house is dark, no new ring is made.
      const next = hunt.next(recorder.elapsed());
      typedLine.clear();
      label.textContent = "";
      if (next === "dark") return finish();
      hud.update(hunt.light);
      showTime();
      if (next === "ghost") return meet();
      // The first ghost of hours 1 to 5 is the kind that the hour brings along, so the ring just
      // made names the newcomer. From hour 6 on there is none to announce.
      const { name, habit } = LOOKS[hunt.ring.kind];
      const newcomer = hunt.hour < NIGHT_HOURS ? ` New in the house: ${name}, ${habit}.` : "";
      card.textContent = `${clockTime(hunt.hour)}. This hour asks for ${hunt.quota()} light.${newcomer}`;
      sound.play({ from: 220, length: 2, gain: 0.2 }, { from: 523.3, length: 1.2, gain: 0.06 });
      after(NEWS_SECONDS, () => {
        card.textContent = "";
        meet();
      });
    }

    function finish() {
      const counts = [...hunt.tally];
      const caught = counts.reduce((sum, [, { caught }]) => sum + caught, 0);
      // The sort works on the copy made above, not on the tally. With no slips or catches counted
      // there is no worst kind, and a single slip is too little for advice.
      const [worst] = counts.sort((a, b) => b[1].slips - a[1].slips);
      end({
        score: hunt.total,
        headline: `The house went dark at ${clockTime(hunt.hour).toLowerCase()}`,
        figures: [
          { label: "Ghosts caught", value: String(caught) },
          { label: "Last hour", value: `${hunt.light} of ${hunt.quota()} light` },
        ],
        insight:
          worst && worst[1].slips > 1
            ? `${LOOKS[worst[0]].name} made you slip most, ${worst[1].slips} times: slow down for ${LOOKS[worst[0]].habit}.`
            : "",
      });
    }

    hud.update(0);
    meet();
    return {
      type(character) {
        const { ring } = hunt;
        // The hunt changes this same ring object, so the word's index and the typed letters are
        // copied before the key goes in. Comparing them afterwards shows whether the key moved on
        // to the next word.
        const { kind, words, word: before, typed } = ring;
        // A space can still come from the last ghost's word.
        if (!awake || (typed === "" && character === " ")) return;
        const word = words[before] ?? "";
        recorder.key(character);
        const { correct, fate } = hunt.type(character, recorder.elapsed());
        showPlace(correct);
        if (ring.word !== before) {
          recorder.show(words[ring.word] ?? "");
          if (typed === word) introduce();
          else label.textContent = "That candle stays dark.";
        }
        if (correct) {
          // After a space this looks at the new word, whose candle is not lit yet, so the space
          // gets the short, quiet note. The pitch climbs by one step with each word.
          const isLit = ring.candles[ring.word] === true;
          sound.play({
            from: noteAt(5 + ring.word),
            length: isLit ? 0.5 : 0.08,
            gain: isLit ? 0.16 : 0.05,
          });
        } else {
          sound.play({ from: 175, to: 131, length: 0.16, gain: 0.16, wave: "triangle" });
          // Only the first slip in a word passes: after it, the typed letters no longer match the
          // word's beginning. A space that left the word early is kept out by the second
          // condition. For a letter after a complete word, the expected key is the space.
          if (word.startsWith(typed) && ring.word === before) {
            scene.startle(before);
            label.textContent = `${nameOfKey(character)} instead of ${nameOfKey(word[typed.length] ?? " ")}. Backspace mends it.`;
          }
        }
        // The rest of a hush word vanishes with its first letter, and again if the word is emptied
        // and begun anew.
        if (kind === "hush" && ring.typed.length === 1) {
          typedLine.hide((words[ring.word] ?? "").length - 1);
        }
        // An open ring's light is not yet in hunt.light, so it is added for display. Once the
        // ghost has gone it is, and settle has to come after this line to write the plain figure.
        hud.update(hunt.light + hunt.ringLight());
        if (fate) settle(fate);
      },
      back() {
        if (!awake) return;
        // Read before the letter goes: taking back the only surplus letter leaves a surplus of 0,
        // yet the line must not move, since it never moved for that letter.
        const surplus = hunt.surplus();
        if (!hunt.back()) return;
        recorder.back();
        const { words, word, typed } = hunt.ring;
        if (words[word]?.startsWith(typed)) introduce();
        if (surplus === 0) {
          typedLine.back();
          caret -= 1;
        }
        hud.update(hunt.light + hunt.ringLight());
      },
      tick() {
        if (!awake) return;
        const { word, typed } = hunt.ring;
        if (word === 0 && typed === "") recorder.breathe();
        // When time runs out in the middle of a ring, closing it still keeps the candles that
        // burn. The usual pause follows, and then goOn finds the house dark.
        if (!showTime()) settle(hunt.close());
      },
    };
  },
});

function createHud(hunt: Hunt) {
  const total = element("p", "total");
  const hour = element("p", "hour");
  const need = element("p", "need");
  const bar = element("header", "hud");
  bar.append(total, hour, need);
  return {
    element: bar,
    /** `light` is what the hour has so far. */
    update(light: number) {
      total.textContent = hunt.total.toLocaleString("en");
      need.textContent = `${light} of ${hunt.quota()} light`;
      need.classList.toggle("met", light >= hunt.quota());
      need.style.setProperty("--share", String(Math.min(1, light / hunt.quota())));
    },
    setTime(seconds: number) {
      // Rounded up, so that 0 appears only when the time is really over.
      hour.textContent = `${clockTime(hunt.hour)}, ${Math.ceil(seconds)} s left`;
    },
  };
}
