import { join } from "node:path";
import { formatPercent, formatWpm } from "@quillfield/engine";
import Database from "better-sqlite3";
import { afterAll, beforeAll, expect, test } from "vitest";
import { chooseCustomText, pressedKeys, readLastRun, startRun, startTypist } from "./typist";

let typist: Awaited<ReturnType<typeof startTypist>>;
beforeAll(async () => {
  typist = await startTypist();
});
afterAll(async () => typist?.machine.stop());

const figure = (label: string) =>
  typist.page
    .locator("div", { has: typist.page.locator("dt", { hasText: new RegExp(`^${label}$`) }) })
    .last()
    .locator("dd")
    .textContent();

test("a timed run comes to exactly the keys that were pressed", async () => {
  const { machine, page, button } = typist;
  const text = await startRun(page, () => button("15s").click());
  const sent: string[] = [];
  const press = async (...keys: string[]) => {
    for (const key of keys) {
      await page.keyboard.press(key);
      sent.push(key);
    }
  };
  const hold = async (key: string, times: number) => {
    for (let count = 0; count < times; count += 1) {
      await page.keyboard.down(key);
      sent.push(key);
    }
    await page.keyboard.up(key);
  };

  // A burst, without a moment between two keys: none waits for the one before to be taken.
  const devtools = await page.context().newCDPSession(page);
  const burstStart = Date.now();
  const burst = text.slice(0, text.indexOf(" ", 200) + 1);
  await Promise.all(
    [...burst].flatMap((key) => [
      devtools.send("Input.dispatchKeyEvent", { type: "keyDown", key, text: key }),
      devtools.send("Input.dispatchKeyEvent", { type: "keyUp", key }),
    ]),
  );
  sent.push(...burst);
  expect(burst.length / ((Date.now() - burstStart) / 1000)).toBeGreaterThan(20);

  // A key held too long, and Backspace held until all of it is gone, and a good letter with it.
  const word = text.slice(burst.length).split(" ", 1)[0] ?? "";
  await press(word.charAt(0));
  await hold("#", word.length - 1);
  await hold("Backspace", word.length);
  await press(...word);

  // A key pressed while the text hasn't the focus, and on with the run.
  await page.getByText("Timed · 15s").click();
  await page.getByText("Click to refocus").waitFor();
  await page.keyboard.press("x");
  await page.getByText("Click to refocus").click();
  await press(" ");
  await press("#");

  await button("Next test").waitFor();
  const { row, log } = await readLastRun(machine.userData);
  expect(pressedKeys(log)).toEqual(sent);

  const typed = sent.filter((key) => key !== "Backspace").length;
  const wrong = sent.filter((key) => key === "#").length;
  expect(row).toMatchObject({
    mode_variant: "timed:15",
    total_keystrokes: typed,
    correct_keystrokes: typed - wrong,
    error_count: wrong,
    uncorrected_errors: 1,
  });
  const seconds = Number(row.duration_seconds);
  expect(seconds).toBeGreaterThanOrEqual(15);
  expect(seconds).toBeLessThan(15.5);
  const gross = ((typed - wrong) / 5 / seconds) * 60;
  expect(row.wpm_gross).toBeCloseTo(gross, 0);
  expect(row.wpm_net).toBeCloseTo(gross - 60 / seconds, 0);

  expect(await figure("wpm")).toBe(formatWpm(Number(row.wpm_net)));
  expect(await figure("raw")).toBe(formatWpm(Number(row.wpm_gross)));
  expect(await figure("accuracy")).toBe(`${formatPercent(Number(row.accuracy))}%`);
  expect(await figure("time")).toBe(`${seconds}s`);
  expect(await figure("characters")).toBe(`${typed - wrong}/${wrong}/0/1`);
  await page.keyboard.press("Escape");
});

test("accents arrive once, whichever way the keyboard makes them", async () => {
  const { machine, page, button } = typist;
  await startRun(page, () => chooseCustomText(page, "éê@ñ où"));
  const devtools = await page.context().newCDPSession(page);
  const [control, alt] = [2, 1];

  // A dead key opens a composition, and the next key ends it.
  await devtools.send("Input.dispatchKeyEvent", {
    type: "rawKeyDown",
    key: "Dead",
    code: "Quote",
    windowsVirtualKeyCode: 229,
  });
  await devtools.send("Input.imeSetComposition", {
    text: "´",
    selectionStart: 1,
    selectionEnd: 1,
  });
  await devtools.send("Input.insertText", { text: "é" });
  // Or there is no composition, and the next key names itself but types what both make.
  await devtools.send("Input.dispatchKeyEvent", { type: "rawKeyDown", key: "Dead" });
  await devtools.send("Input.dispatchKeyEvent", { type: "keyDown", key: "e", text: "ê" });
  // AltGr, as the systems report it that have no key of that name.
  await devtools.send("Input.dispatchKeyEvent", {
    type: "keyDown",
    key: "@",
    code: "KeyQ",
    text: "@",
    modifiers: control | alt,
  });
  // Picked from a list of characters, without a key.
  await devtools.send("Input.insertText", { text: "ñ" });
  await page.keyboard.press("Space");
  // An input method that shows several stages before it hands over more than one letter.
  for (const text of ["o", "ou", "où"]) {
    await devtools.send("Input.imeSetComposition", {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
  }
  await devtools.send("Input.insertText", { text: "où" });

  await button("Next test").waitFor();
  expect(pressedKeys((await readLastRun(machine.userData, 2)).log)).toEqual([..."éê@ñ où"]);
  expect(await figure("accuracy")).toBe("100.0%");
  await page.keyboard.press("Escape");
});

test("a run that can't be saved is not passed over in silence", async () => {
  const { machine, page } = typist;
  await startRun(page, () => chooseCustomText(page, "lost"));
  const database = new Database(join(machine.userData, "quillfield.db"));
  database.exec("ALTER TABLE typing_session RENAME TO elsewhere");
  database.close();
  await page.keyboard.type("lost");
  await page.getByText("This run couldn't be saved.").waitFor();
  expect(await figure("accuracy")).toBe("100.0%");
});

/** The contrast of the letter under the block, on the way to the height of the block's pulse. */
function contrastsInPulse(letter: Element): number[] {
  const block = letter.parentElement as Element;
  const pulse = block.getAnimations().find((animation) => animation instanceof CSSAnimation);
  const paint = new OffscreenCanvas(1, 1).getContext("2d");
  if (!pulse || !paint) return [];
  const luminanceOf = (color: string, opacity = "1") => {
    paint.globalAlpha = Number(opacity);
    paint.fillStyle = color;
    paint.fillRect(0, 0, 1, 1);
    const [red = 0, green = 0, blue = 0] = Array.from(
      paint.getImageData(0, 0, 1, 1).data,
      (part) => ((part / 255 + 0.055) / 1.055) ** 2.4,
    );
    return 0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05;
  };
  return [0, 0.25, 0.5].map((share) => {
    pulse.currentTime = share * Number(pulse.effect?.getComputedTiming().duration);
    const { backgroundColor, opacity } = getComputedStyle(block);
    // The letter has the colour of the page, which a faded block lets through.
    const ink = luminanceOf(getComputedStyle(letter).color);
    const ground = luminanceOf(backgroundColor, opacity);
    return Math.max(ink, ground) / Math.min(ink, ground);
  });
}

test("the block pulses before the first key, and its letter stays readable", async () => {
  const { page, button } = typist;
  const expectReadable = async (place: string) => {
    const letter = page.locator(".bg-current > .text-background");
    const contrasts = await letter.evaluate(contrastsInPulse);
    expect(new Set(contrasts).size, `${place}, it pulses`).toBeGreaterThan(1);
    expect(Math.min(...contrasts), place).toBeGreaterThanOrEqual(4.5);
  };
  await page.reload();
  await page.emulateMedia({ reducedMotion: "no-preference" });
  await button("Settings").click();
  await button("Caret").click();
  await page.getByRole("dialog").getByText("Block", { exact: true }).click();
  await expectReadable("in the preview");
  await page.keyboard.press("Escape");
  await page.getByRole("dialog").waitFor({ state: "detached" });
  await startRun(page, () => chooseCustomText(page, "so be it"));
  await expectReadable("in a run");
});
