/*
 * Walks through the app's screens as one user on one machine, checking accessibility in both modes
 * along the way. The tests share one page and run in order: the run typed in one is counted on the
 * dashboard and looked for among the replays by later ones. What stays open matters too, as the
 * settings left open at the end of one test are closed at the start of the next. A later test run
 * alone would lack the signed-in user.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { signUp } from "./sign-in";
import { type Machine, startMachine, until } from "./start-machine";

type App = Awaited<ReturnType<Machine["startApp"]>>;

let machine: Machine;
let page: App["page"];
beforeAll(async () => {
  machine = await startMachine();
  await machine.startService();
  ({ page } = await machine.startApp());
});
afterAll(async () => machine?.stop());

/**
 * `exact` keeps “Library” from also matching “From library”, as a plain name otherwise matches
 * parts of names in whatever case; it has no effect on a pattern.
 */
const button = (name: string | RegExp) => page.getByRole("button", { name, exact: true });

test("signing in", async () => {
  await button("Sign in with browser").waitFor();
  await expectAccessibleInBothModes(page, "sign-in");
  const ada = { name: "Ada", email: "ada@example.com" };
  await signUp(machine, page, ada);
  await page.getByText(ada.email).waitFor();
  await expectAccessibleInBothModes(page, "dashboard");
});

test("the ad's story opens in the system's browser", async () => {
  await button("Read the story").click();
  // On this machine a script in place of the system's opener writes the address down; it runs in a
  // process of its own, hence the wait.
  await until(() => machine.openedAddresses().includes("https://en.wikipedia.org/wiki/QWERTY"));
});

test("notifications are listed, and stay read", async () => {
  await button("Notifications (2 unread)").click();
  await expectAccessibleInBothModes(page, "notifications");
  await button('Mark "Welcome to Quillfield" as read').click();
  await page.keyboard.press("Escape");
  // Two unread less the one just marked; the same count after the reload shows that the mark was
  // kept.
  await button("Notifications (1 unread)").waitFor();
  await page.reload();
  await button("Notifications (1 unread)").waitFor();
});

test("a run is typed, and shown among the replays", async () => {
  await button("Warm up").click();
  await page.getByRole("group", { name: "Typing mode" }).getByText("Custom").click();
  await page.getByRole("textbox", { name: "Your text" }).fill("so be it");
  await expectAccessibleInBothModes(page, "typing setup");
  await page.getByRole("dialog").getByRole("button", { name: "Start" }).click();
  await page.getByLabel("Typing input").waitFor();
  // A wrong letter and a good one.
  await page.keyboard.type("xo");
  await expectAccessibleInBothModes(page, "typing");
  // One for each letter typed, so that the passage starts over from its first letter.
  await page.keyboard.press("Backspace");
  await page.keyboard.press("Backspace");
  // Eight keys at 30 ms apart give the run a length of about a quarter of a second.
  await page.keyboard.type("so be it", { delay: 30 });
  await button("Next test").waitFor();
  await expectAccessibleInBothModes(page, "results");
  await page.keyboard.press("Escape");

  await button("Replays").click();
  await page.getByRole("cell", { name: "so be it" }).waitFor();
  await expectAccessibleInBothModes(page, "replays");
  await page.getByRole("cell", { name: "so be it" }).click();
  await button("Compare…").waitFor();
  await expectAccessibleInBothModes(page, "replay viewer");
});

test("the dashboard counts the run, and the library offers texts", async () => {
  await button("Dashboard").click();
  await page.getByText("1 session across 1 day").waitFor();
  await expectAccessibleInBothModes(page, "dashboard with a run");
  await button("From library").click();
  await button(/^Use this text: /)
    .first()
    .waitFor();
  await expectAccessibleInBothModes(page, "library picker");
  await page.keyboard.press("Escape");
  await button("Library").click();
  await button(/^Practice: /)
    .first()
    .waitFor();
  await expectAccessibleInBothModes(page, "library");
});

test("a small or enlarged window shows names and hints whole", async () => {
  await page.setViewportSize({ width: 640, height: 400 });
  const name = await button(/^Practice: /)
    .first()
    .boundingBox();
  // A button that is not drawn has no box, and its undefined width fails here too.
  expect(name?.width).toBeGreaterThan(100);

  await button("Dashboard").click();
  await button("Warm up").click();
  await page.getByRole("group", { name: "Typing mode" }).getByText("Custom").click();
  const line = "The old harbour wakes before the town";
  await page.getByRole("textbox", { name: "Your text" }).fill(`${line} does`);
  await page.getByRole("dialog").getByRole("button", { name: "Start" }).click();
  const text = await page.getByLabel("Typing input").locator("..").boundingBox();
  // A forgotten space at the line's end.
  await page.keyboard.type(`${line}d`);
  const hint = await page.getByText("space", { exact: true }).boundingBox();
  // The right edge of the text less that of the hint: with 20 + 600 for the text and 580 + 40 for
  // the hint, 620 - 620 leaves 0. A hint that stuck out would give a negative number.
  const roomLeft = (text?.x ?? 0) + (text?.width ?? 0) - (hint?.x ?? 0) - (hint?.width ?? 0);
  expect(Math.round(roomLeft)).toBe(0);
  await page.keyboard.press("Escape");
  // The tests after this one work in the same window and get a large one.
  await page.setViewportSize({ width: 1570, height: 1000 });
});

test("every section of the settings", async () => {
  await button("Settings").click();
  const dialog = page.getByRole("dialog", { name: "Settings" });
  const sections = await dialog.getByRole("navigation").getByRole("button").allTextContents();
  // Names and order are both fixed here; a new section belongs in this list, and the loop below
  // then visits it.
  expect(sections).toEqual([
    "Accounts",
    "Preferences",
    "Theme",
    "Typing",
    "Caret",
    "Sound",
    "Notifications",
    "Developer",
  ]);
  for (const name of sections) {
    await dialog.getByRole("button", { name, exact: true }).click();
    await expectAccessibleInBothModes(page, `settings, ${name}`);
  }
});

test("another profile has runs of its own", async () => {
  await page.keyboard.press("Escape");
  await button("Replays").click();
  // The run shows under the first profile, so the empty list at the end can be put down to the
  // switch.
  await page.getByRole("cell", { name: "so be it" }).waitFor();
  await button("Settings").click();
  const dialog = page.getByRole("dialog", { name: "Settings" });
  await dialog.getByRole("button", { name: "Accounts" }).click();
  await dialog.getByRole("combobox", { name: "Account" }).click();
  await page.getByRole("option", { name: "Inkwell Typing Club" }).click();
  await dialog.getByRole("combobox", { name: "Account" }).getByText("Inkwell").waitFor();
  await page.keyboard.press("Escape");
  await page.getByText("No replays yet").waitFor();
});

test("a question finds an answer that holds", async () => {
  const written: string[] = [];
  // Listens from here on, so what the page wrote in earlier tests does not count.
  page.on("console", (message) => {
    if (/^(?:warning|error)$/.test(message.type())) written.push(message.text());
  });
  const heading = (name: string) => page.getByRole("heading", { name, exact: true });
  await button("Help").click();
  await heading("Find an answer").waitFor();
  await expectAccessibleInBothModes(page, "help");

  await page.keyboard.press("Control+k");
  // The keys go to whatever has the focus: the shortcut must have put it in the search.
  await page.keyboard.type("Is there a dark mode");
  await page.getByRole("button", { name: /^Choose a theme/ }).waitFor();
  await expectAccessibleInBothModes(page, "a search in the help");
  await page.keyboard.press("Enter");
  await heading("Switch between light and dark").waitFor();
  await expectAccessibleInBothModes(page, "a help document");

  await button("Settings").click();
  await button("Theme").click();
  await page.getByRole("radio", { name: "Dark", exact: true }).click();
  // Read once, without waiting: the mode has to be set by the time the click returns.
  expect(await page.locator("html").getAttribute("data-mode")).toBe("dark");
  await page.keyboard.press("Escape");

  await page.getByRole("toolbar").getByRole("button", { name: "Help" }).click();
  await page.getByRole("button", { name: "Clear" }).click();
  await page.getByText("Continue reading").waitFor();
  await heading("Choose a theme").waitFor();
  // The page would say so if its policy had kept the search from its worker.
  expect(written).toEqual([]);
});
