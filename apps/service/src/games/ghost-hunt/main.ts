import { element, nameOfKey, noteAt, playGame } from "@quillfield/game-sdk";
import "./ghost-hunt.css";
import { LOOKS } from "./ghosts";
import {
  createHunt,
  type Fate,
  GHOSTS_AN_HOUR,
  HOUR_SECONDS,
  type Hunt,
  NIGHT_HOURS,
  SETTLE_SECONDS,
} from "./hunt";
import { createScene } from "./scene";

function clockTime(hour: number) {
  const time = hour % NIGHT_HOURS === 0 ? "Midnight" : `${hour % NIGHT_HOURS} o’clock`;
  const night = Math.floor(hour / NIGHT_HOURS) + 1;
  return night === 1 ? time : `${time}, night ${night}`;
}

const scene = createScene();

void playGame({
  id: "ghost-hunt",
  title: "Ghost Hunt",
  lead: "Every ghost in this house is a way to mistype. Light a ring of candles around it, word by word.",
  rules: [
    "Each word without a slip lights a candle, and every letter of it is worth one light. A slip leaves its candle dark.",
    "After a word, Space goes on for more and Enter closes the ring and keeps its light.",
    "You meet five ghosts an hour, and each hour asks for more light. Later ghosts leave when they are startled too often.",
  ],
  unit: "light",
  draw: scene.draw,

  start({ recorder, sound, overlay, typedLine, after, end }) {
    const hunt = createHunt(Math.random);
    const hud = createHud(hunt);
    const label = element("p", "guest");
    const offer = element("p", "offer");
    const card = element("p", "card");
    overlay.append(hud.element, label, typedLine.element, offer, card);
    scene.begin(hunt);
    let awake = false;
    /** Where the line is, counted in letters and spaces. */
    let caret = 0;

    function showPlace(correct: boolean) {
      const { words, word, letter } = hunt.ring;
      const place = words.slice(0, word).reduce((sum, { length }) => sum + length + 1, letter);
      // A space typed early leaves the rest of its word behind.
      for (; caret < place; caret += 1) typedLine.advance(correct);
    }

    function tellSlip(character: string, wanted: string) {
      const left = hunt.nerve() - hunt.ring.slips;
      const slip = `${nameOfKey(character)} instead of ${nameOfKey(wanted)}.`;
      if (left < 0) label.textContent = `${slip} That startled the ghost once too often.`;
      else if (left === 0) label.textContent = `${slip} One more, and the ghost leaves.`;
      else label.textContent = `${slip} This candle stays dark.`;
    }

    function showOffer() {
      const { light } = hunt.ring;
      offer.classList.toggle("open", hunt.atWordEnd() && light > 0);
      const isEnough = hunt.light + light >= hunt.quota();
      offer.textContent =
        light > 0 ? `Enter keeps ${light} light${isEnough ? ", enough for this hour" : ""}` : "";
    }

    function introduce() {
      const { name, habit } = LOOKS[hunt.ring.kind];
      label.textContent = `${name}: ${habit}`;
    }

    function meet() {
      const { kind, words } = hunt.ring;
      scene.appear(kind);
      introduce();
      typedLine.show(words.join(" "));
      recorder.show(words[0] ?? "");
      recorder.run();
      awake = true;
      caret = 0;
      showOffer();
    }

    function settle(fate: Fate) {
      awake = false;
      recorder.hold();
      scene.settle(fate);
      hud.update();
      offer.textContent = fate === "caught" ? `${hunt.ring.light} light kept` : "";
      if (fate === "caught") {
        for (const [index, step] of [7, 9, 10, 12].entries()) {
          sound.play({ from: noteAt(step), length: 0.7, gain: 0.16, after: index * 0.08 });
        }
      } else {
        sound.rush({ from: 900, to: 200, attack: 0.02, length: 0.5, gain: 0.35 });
        sound.play({ from: 294, to: 147, length: 0.8, gain: 0.22, wave: "triangle" });
      }
      after(SETTLE_SECONDS, goOn);
    }

    function goOn() {
      const next = hunt.next();
      typedLine.clear();
      label.textContent = "";
      offer.textContent = "";
      if (next === "dark") return finish();
      hud.update();
      if (next === "ghost") return meet();
      const { name, habit } = LOOKS[hunt.ring.kind];
      const newcomer = hunt.hour < NIGHT_HOURS ? ` New in the house: ${name}, ${habit}.` : "";
      card.textContent = `${clockTime(hunt.hour)}. This hour asks for ${hunt.quota()} light.${newcomer}`;
      sound.play({ from: 220, length: 2, gain: 0.2 }, { from: 523.3, length: 1.2, gain: 0.06 });
      after(HOUR_SECONDS, () => {
        card.textContent = "";
        meet();
      });
    }

    function finish() {
      const counts = [...hunt.tally];
      const caught = counts.reduce((sum, [, { caught }]) => sum + caught, 0);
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
            ? `${LOOKS[worst[0]].name} cost you the most candles, ${worst[1].slips}: slow down for ${LOOKS[worst[0]].habit}.`
            : "",
      });
    }

    hud.update();
    meet();
    return {
      type(character) {
        const { ring } = hunt;
        const { kind, words, word: before, letter: at, surplus, slipped } = ring;
        // A space can still come from the last ghost's word.
        if (!awake || (at === 0 && character === " ")) return;
        // One letter too many takes the place of the space; the others have none.
        if (surplus === 0) recorder.key(character);
        const { correct, fate } = hunt.type(character, recorder.elapsed());
        showPlace(correct);
        if (ring.word !== before) {
          recorder.show(words[ring.word] ?? "");
          introduce();
        }
        if (correct) {
          const isLit = hunt.atWordEnd() && !ring.slipped;
          sound.play({
            from: noteAt(5 + ring.word),
            length: isLit ? 0.5 : 0.08,
            gain: isLit ? 0.16 : 0.05,
          });
        } else {
          sound.play({ from: 175, to: 131, length: 0.16, gain: 0.16, wave: "triangle" });
          if (ring.slipped && !slipped) {
            scene.startle(before);
            tellSlip(character, words[before]?.[at] ?? " ");
          }
          if (surplus > 0) label.textContent = "Space leads to the next word.";
        }
        if (kind === "hush" && ring.letter === 1 && at === 0) {
          typedLine.hide((words[ring.word] ?? "").length - 1);
        }
        showOffer();
        if (fate) settle(fate);
      },
      back() {
        if (!awake) return;
        const { surplus } = hunt.ring;
        if (!hunt.back()) return;
        if (surplus <= 1) recorder.back();
        if (surplus === 0) {
          typedLine.back();
          caret -= 1;
        }
        showOffer();
      },
      tick() {
        if (!awake) return;
        if (hunt.ring.lastKeyAt === null) return recorder.breathe();
        const left = hunt.patience(recorder.elapsed());
        scene.setPatience(left);
        if (left > 0) return;
        label.textContent = `${LOOKS[hunt.ring.kind].name} got tired of waiting.`;
        settle(hunt.leave());
      },
      enter() {
        const fate = awake ? hunt.close() : null;
        if (fate) settle(fate);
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
    update() {
      total.textContent = hunt.total.toLocaleString("en");
      hour.textContent = `${clockTime(hunt.hour)}, ghost ${Math.min(GHOSTS_AN_HOUR, hunt.fates.length + 1)} of ${GHOSTS_AN_HOUR}`;
      need.textContent = `${hunt.light} of ${hunt.quota()} light`;
      need.classList.toggle("met", hunt.light >= hunt.quota());
      need.style.setProperty("--share", String(Math.min(1, hunt.light / hunt.quota())));
    },
  };
}
