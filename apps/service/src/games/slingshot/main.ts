/*
 * Joins the rules of a typing run to the line, the sounds, the head display and the scene. A key
 * goes to the recorder and then to the flight, whose answer moves the typed line and may carry a
 * launch. A launch is shown at once, and then comes the next phrase or, without tanks, the end.
 * Each start makes its own flight, while the one scene is handed from run to run.
 */
import { element, noteAt, playGame } from "@quillfield/game-sdk";
import "./slingshot.css";
import { createFlight, type Flight, type Launch, pullOf, TANKS } from "./flight";
import { createScene } from "./scene";

const scene = createScene();

void playGame({
  id: "slingshot",
  title: "Slingshot",
  lead: "Every phrase is a sprint. The faster you type it, the farther your ship is thrown.",
  rules: [
    "Each world holds you with a pull in words per minute. Type its phrase faster than that to get away.",
    "The clock starts with the first letter of a phrase. Take a breath before it.",
    "The ship takes off once every letter is right. Backspace mends a wrong one and costs only the time.",
    "A launch that is too slow costs a tank. Three in a row that get away fill one.",
  ],
  unit: "light years",
  draw: scene.draw,

  start({ recorder, sound, overlay, typedLine, progress, after, end }) {
    const flight = createFlight(Math.random);
    const hud = createHud(flight);
    const pace = element("div", "pace");
    const { element: line } = typedLine;
    const live = element("p", "live");
    line.append(pace, live);
    overlay.append(hud.element, line);
    scene.begin(flight, progress.world ?? 0);

    function showBurn() {
      const { text, group } = flight.burn;
      typedLine.show(text, (index) => {
        // Finds the last occurrence of the group that starts at or before this letter. With "the"
        // in "bathe there", index 4 finds 2 and lies inside, as 4 < 5; index 5, the space, finds 2
        // as well but lies outside.
        const from = text.lastIndexOf(group.letters, index);
        return from >= 0 && index < from + group.letters.length;
      });
      recorder.show(text);
      recorder.run();
    }

    // By now the flight has already dealt the next phrase and moved its world, so whatever
    // concerns the finished launch has to come from `launch`.
    function land(launch: Launch) {
      hud.update();
      scene.launch(launch);
      const away = launch.to > launch.from;
      if (away) {
        sound.rush({ from: 300, to: 2400, attack: 0.05, length: 0.5, gain: 0.25 });
        sound.play({ from: noteAt(4), to: noteAt(9), length: 0.45, gain: 0.2, wave: "triangle" });
      } else {
        sound.play({ from: 196, to: 82, length: 0.7, gain: 0.3, wave: "triangle" });
      }
      if (launch.tank === "filled") {
        for (const [index, step] of [5, 7, 9].entries()) {
          sound.play({ from: noteAt(step), length: 0.3, gain: 0.15, after: 0.5 + index * 0.09 });
        }
      }
      if (flight.tanks > 0) return showBurn();
      recorder.hold();
      line.hidden = true;
      after(1.3, finish);
    }

    function finish() {
      progress.world = Math.max(progress.world ?? 0, flight.world);
      const speeds = flight.groupSpeeds();
      // The speeds are sorted, so the two ends are the extremes. After a single group both are the
      // same object, and without any launch that got ready both are undefined; either way there is
      // no insight.
      const [fastest, slowest] = [speeds[0], speeds.at(-1)];
      end({
        score: flight.score,
        headline: "Out of fuel",
        figures: [
          { label: "Worlds passed", value: String(flight.world) },
          { label: "Fastest launch", value: `${Math.round(flight.topSpeed)} wpm` },
        ],
        insight:
          fastest && slowest && fastest !== slowest
            ? `Your fingers know “${fastest.letters}” best (${Math.round(fastest.speed)} wpm) and “${slowest.letters}” least (${Math.round(slowest.speed)} wpm).`
            : "",
      });
    }

    showBurn();
    return {
      type(character) {
        const { burn } = flight;
        // Counted before `flight.type`, which adds to this same array.
        const typed = burn.letters.length;
        // Many type a space after the last word, out of habit.
        if (flight.tanks === 0 || (typed === 0 && character === " ")) return;
        recorder.key(character);
        const { correct, launch } = flight.type(character, recorder.elapsed());
        typedLine.advance(correct);
        if (correct) {
          // Climbs with the place in the phrase: letter 10 of 20, counted from 0, gives step 4.5.
          const step = (typed / burn.text.length) * 9;
          sound.play({ from: noteAt(step), length: 0.09, gain: 0.1, wave: "triangle" });
        } else {
          sound.play({ from: 130, to: 100, length: 0.12, gain: 0.2, wave: "square" });
        }
        // Comes after `advance`, because landing may put a new phrase on the line, and the old
        // letter would then count for that one.
        if (launch) land(launch);
      },
      back() {
        // `flight.back` does the removing itself, so the recorder and the line follow only when a
        // letter was there.
        if (flight.tanks === 0 || !flight.back()) return;
        recorder.back();
        typedLine.back();
      },
      tick() {
        const { speed, pulled } = flight.progress(recorder.elapsed());
        const { letters, text } = flight.burn;
        const typed = letters.length;
        if (typed === 0) recorder.breathe();
        const pull = pullOf(flight.world);
        scene.setThrust(speed / pull);
        pace.style.setProperty("--pulled", String(pulled));
        // Allows one letter of delay: when the pull has covered 10 of 20 letters, 8 typed ones are
        // behind and 9 are not.
        pace.classList.toggle("behind", pulled * text.length > typed + 1);
        // A mistake goes first, since it blocks the launch. Speed waits for the fourth letter, as
        // two letters 100 ms apart would already read 120 wpm. The pull is rounded up so that the
        // speed named is enough.
        if (letters.includes(false)) live.textContent = "Backspace mends it";
        else if (typed > 3) live.textContent = `${Math.round(speed)} wpm`;
        else live.textContent = `Faster than ${Math.ceil(pull)} wpm`;
      },
    };
  },
});

function createHud(flight: Flight) {
  const score = element("p", "total", "0");
  const tanks = element("p", "tanks");
  const bar = element("header", "hud");
  bar.append(score, tanks);
  const update = () => {
    score.textContent = flight.score.toLocaleString("en");
    tanks.replaceChildren(
      ...Array.from({ length: TANKS }, (_, index) =>
        element("i", index < flight.tanks ? "full" : ""),
      ),
    );
    tanks.ariaLabel = `${flight.tanks} of ${TANKS} tanks`;
  };
  update();
  return { element: bar, update };
}
