import { element, playGame } from "@quillfield/game-sdk";
import "./ghost-hunt.css";
import { LOOKS } from "./ghosts";
import { createHunt, type Fate, GHOSTS_AN_HOUR, type Hunt, NIGHT_HOURS } from "./hunt";
import { createScene } from "./scene";

/** A minor without its half steps: whatever follows whatever, it fits the music. */
const BELLS = [440, 523.3, 587.3, 659.3, 784, 880, 1046.5, 1174.7, 1318.5];

/** How long a ghost waits for the next key, in milliseconds: it gets shorter by the hour. */
const patienceIn = (hour: number) => 9_000 - hour * 800;

function clockTime(hour: number) {
  const time = hour % NIGHT_HOURS === 0 ? "Midnight" : `${hour % NIGHT_HOURS} o’clock`;
  const night = Math.floor(hour / NIGHT_HOURS) + 1;
  return night === 1 ? time : `${time}, night ${night}`;
}

const nameOf = (character: string) => (character === " " ? "Space" : `“${character}”`);

const scene = createScene();
let patience = () => 1;

void playGame({
  id: "ghost-hunt",
  title: "Ghost Hunt",
  lead: "Every ghost in this house is a way to mistype. Light a ring of candles around it, without one wrong letter.",
  rules: [
    "Each word you type lights a candle. Every letter of it is worth one light.",
    "After a word, Space goes on for more and Enter closes the ring and keeps its light.",
    "One wrong letter blows the ring out, and the ghost is gone. You meet five an hour, and each hour asks for more light.",
  ],
  unit: "light",
  draw: (frame) => scene.draw(frame, patience()),

  start({ recorder, sound, overlay, typedLine, after, end }) {
    const hunt = createHunt(Math.random);
    const hud = createHud(hunt);
    const label = element("p", "guest");
    const offer = element("p", "offer");
    const card = element("p", "card");
    overlay.append(hud.element, label, typedLine.element, offer, card);
    scene.begin(hunt);
    let awake = false;
    let lastKeyAt = 0;

    patience = () => {
      if (!awake || lastKeyAt === 0) return 1;
      const left = 1 - (recorder.elapsed() - lastKeyAt) / patienceIn(hunt.hour);
      if (left <= 0) settle(hunt.slip());
      return Math.max(0, left);
    };

    function showOffer() {
      const { light } = hunt.ring;
      offer.classList.toggle("open", awake && hunt.atWordEnd());
      offer.textContent = light > 0 ? `Enter keeps ${light} light` : "";
    }

    function meet() {
      const { kind, words } = hunt.ring;
      const { name, habit } = LOOKS[kind];
      scene.appear(kind);
      label.textContent = `${name}: ${habit}`;
      typedLine.show(words.join(" "));
      recorder.show(words[0] ?? "");
      recorder.run();
      awake = true;
      lastKeyAt = 0;
      showOffer();
    }

    function settle(fate: Fate) {
      awake = false;
      recorder.hold();
      scene.settle(fate);
      hud.update();
      showOffer();
      if (fate === "caught") {
        for (const [index, bell] of [2, 4, 5, 7].entries()) {
          sound.play({ from: BELLS[bell] ?? 440, length: 0.7, gain: 0.16, after: index * 0.08 });
        }
      } else {
        sound.rush({ from: 900, to: 200, attack: 0.02, length: 0.5, gain: 0.35 });
        sound.play({ from: 294, to: 147, length: 0.8, gain: 0.22, wave: "triangle" });
      }
      after(0.95, goOn);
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
      sound.play({ from: 220, length: 2, gain: 0.2 }, { from: 554, length: 1.2, gain: 0.06 });
      after(2.6, () => {
        card.textContent = "";
        meet();
      });
    }

    function finish() {
      patience = () => 1;
      const counts = [...hunt.tally];
      const caught = counts.reduce((sum, [, { caught }]) => sum + caught, 0);
      const [worst] = counts.sort((a, b) => b[1].escaped - a[1].escaped);
      end({
        score: hunt.total,
        headline: `The house went dark at ${clockTime(hunt.hour).toLowerCase()}`,
        figures: [
          { label: "Ghosts caught", value: String(caught) },
          { label: "Last hour", value: `${hunt.light} of ${hunt.quota()} light` },
        ],
        insight:
          worst && worst[1].escaped > 1
            ? `${LOOKS[worst[0]].name} got away ${worst[1].escaped} times: slow down for ${LOOKS[worst[0]].habit}.`
            : "",
      });
    }

    hud.update();
    meet();
    return {
      type(character) {
        if (!awake) return;
        recorder.key(character);
        lastKeyAt = recorder.elapsed() || 1;
        const { word: before, letter: at } = hunt.ring;
        const wanted = hunt.ring.words[before]?.[at] ?? " ";
        const { correct, fate } = hunt.type(character);
        typedLine.advance(correct);
        if (!correct) {
          label.textContent = `${nameOf(character)} instead of ${nameOf(wanted)}. ${LOOKS[hunt.ring.kind].name} got away.`;
        }
        const { kind, word, letter, words } = hunt.ring;
        if (correct) {
          if (word !== before) recorder.show(words[word] ?? "");
          const isWordEnd = hunt.atWordEnd();
          sound.play({
            from: BELLS[Math.min(word, BELLS.length - 1)] ?? 440,
            length: isWordEnd ? 0.5 : 0.08,
            gain: isWordEnd ? 0.16 : 0.05,
          });
          if (kind === "hush" && letter === 1) typedLine.hide((words[word] ?? "").length - 1);
        }
        showOffer();
        if (fate) settle(fate);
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
