import { element, noteAt, playGame } from "@quillfield/game-sdk";
import "./ghost-hunt.css";
import { LOOKS } from "./ghosts";
import { createHunt, type Fate, GHOSTS_AN_HOUR, type Hunt, NIGHT_HOURS } from "./hunt";
import { createScene } from "./scene";

/** How long a ghost waits for the next key, in milliseconds: it gets shorter by the hour. */
const patienceIn = (hour: number) => Math.max(4_000, 9_000 - hour * 800);

function clockTime(hour: number) {
  const time = hour % NIGHT_HOURS === 0 ? "Midnight" : `${hour % NIGHT_HOURS} o’clock`;
  const night = Math.floor(hour / NIGHT_HOURS) + 1;
  return night === 1 ? time : `${time}, night ${night}`;
}

const nameOf = (character: string) => (character === " " ? "Space" : `“${character}”`);

const scene = createScene();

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
    let lastKeyAt = 0;

    function showOffer() {
      const { light } = hunt.ring;
      offer.classList.toggle("open", hunt.atWordEnd());
      const isEnough = hunt.light + light >= hunt.quota();
      offer.textContent =
        light > 0 ? `Enter keeps ${light} light${isEnough ? ", enough for this hour" : ""}` : "";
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
      offer.textContent = fate === "caught" ? `${hunt.ring.light} light kept` : "";
      if (fate === "caught") {
        for (const [index, step] of [7, 9, 10, 12].entries()) {
          sound.play({ from: noteAt(step), length: 0.7, gain: 0.16, after: index * 0.08 });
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
      sound.play({ from: 220, length: 2, gain: 0.2 }, { from: 523.3, length: 1.2, gain: 0.06 });
      after(2.6, () => {
        card.textContent = "";
        meet();
      });
    }

    function finish() {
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
        // A space can still come from the last ghost's word.
        if (!awake || (lastKeyAt === 0 && character === " ")) return;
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
            from: noteAt(5 + word),
            length: isWordEnd ? 0.5 : 0.08,
            gain: isWordEnd ? 0.16 : 0.05,
          });
          if (kind === "hush" && letter === 1) typedLine.hide((words[word] ?? "").length - 1);
        }
        showOffer();
        if (fate) settle(fate);
      },
      tick() {
        if (!awake) return;
        if (lastKeyAt === 0) return recorder.breathe();
        const left = 1 - (recorder.elapsed() - lastKeyAt) / patienceIn(hunt.hour);
        scene.setPatience(Math.max(0, left));
        if (left > 0) return;
        label.textContent = `${LOOKS[hunt.ring.kind].name} got tired of waiting.`;
        settle(hunt.slip());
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
