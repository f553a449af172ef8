/*
 * Walks through the whole first run twice, once with usage data shared and once without, while a
 * recorder takes down the requests the app makes. The steps on the page are the same both times,
 * and a second user signs up on the same machine after the first has logged out. Once the app has
 * stopped, the recorded bodies are sorted by user and searched for names and typed text.
 */
import type { Page } from "playwright-core";
import { expect, onTestFinished, test } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { USAGE_HOST } from "./global-setup";
import { recordRequests } from "./record-requests";
import { signUp } from "./sign-in";
import { startMachine, until } from "./start-machine";
import { typeFirstPassage } from "./steps";
import { readLastRun } from "./typist";

const ada = { name: "Ada Moor", email: "ada@example.com" };
const ben = { name: "Ben Hale", email: "ben@example.com" };

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click();
const showsTitle = (page: Page, name: string) => page.getByRole("heading", { name }).waitFor();

/**
 * A body without a user_id belongs to no user, and users() below passes over it.
 */
interface UsageBody {
  user_id?: string;
  events: { name: string; params: Record<string, unknown> }[];
}

test.each([
  ["Share usage data", true],
  ["No thanks", false],
])("a first run with the answer “%s”", async (answer, isShared) => {
  // Started before the machine, which needs the recorder's environment to send its requests there.
  const recorder = await recordRequests();
  onTestFinished(recorder.stop);
  const machine = await startMachine({
    firstRun: true,
    notifications: true,
    env: recorder.env,
  });
  onTestFinished(machine.stop);
  await machine.startService();
  const app = await machine.startApp();
  const { page } = app;
  // The steps are the same, whatever the answer.
  const expectReadable = async (view: string) => {
    if (isShared) await expectAccessibleInBothModes(page, view);
  };
  // A function, as the list of requests grows while the app runs.
  const usage = () => recorder.requests.filter(({ host }) => host === USAGE_HOST);

  await showsTitle(page, "Type faster. Type better.");
  await expectReadable("welcome");
  await page.keyboard.press("Enter");
  await showsTitle(page, "Help us improve Quillfield?");
  await expectReadable("usage data");
  // Nothing may be sent before the question is answered.
  expect(usage()).toEqual([]);
  await press(page, answer);
  await expectReadable("sign-in");
  await signUp(machine, page, ada);
  await showsTitle(page, "Set up your keyboard.");
  await expectReadable("keyboard and goal");
  await page.getByText("Comfort", { exact: true }).click();
  await press(page, "Continue");
  await showsTitle(page, "Know when it matters.");
  await expectReadable("notifications");
  await press(page, "Back");
  await showsTitle(page, "Set up your keyboard.");
  // Going back has to keep the goal that was chosen.
  expect(await page.getByRole("radio", { name: "Comfort" }).isChecked()).toBe(true);
  await press(page, "Continue");
  await press(page, "Turn on notifications");
  await until(() => machine.notifications().join().includes("Notifications are ready"));

  await expectReadable("warm-up");
  await typeFirstPassage(page);
  await expectReadable("baseline");
  expect((await readLastRun(machine.userData)).row).toMatchObject({
    mode_variant: "timed:30",
    accuracy: 100,
  });
  await press(page, "Continue to dashboard");
  await page.getByText(ada.email).waitFor();

  const bodies = () => usage().map(({ body }) => JSON.parse(body) as UsageBody);
  // A Set keeps the order of first sight, so Ada's id comes first and Ben's second; the
  // destructuring further down relies on that.
  const users = () => [...new Set(bodies().flatMap(({ user_id }) => user_id ?? []))];
  // Ada's id has to be on record before she logs out, or the first id seen could be Ben's.
  if (isShared) await until(() => users().length === 1);
  // The next user of the same machine.
  await press(page, "Settings");
  await press(page, "Log out");
  await signUp(machine, page, ben);
  await page.getByText(ben.email).first().waitFor();
  if (isShared) await until(() => users().length === 2);
  // With the app stopped, no more requests can come in while the checks below run.
  await app.stop();

  const eventsOf = (user?: string) =>
    bodies()
      .filter(({ user_id }) => user_id === user)
      .flatMap(({ events }) => events.map(({ name }) => name));
  if (isShared) {
    const [first, second] = users();
    // Other events may stand among these, in whatever order.
    expect(eventsOf(first)).toEqual(expect.arrayContaining(["login", "typing_session_completed"]));
    // Logging out has to be counted for the one who left, and not for the next user.
    expect(eventsOf(first)).toContain("signed_out");
    expect(eventsOf(second)).toContain("login");
    expect(eventsOf(second)).not.toContain("signed_out");
  } else {
    expect(bodies()).toEqual([]);
  }
  // Nothing from before the answer, nobody's name and none of the typed text.
  for (const secret of ["onboarding_welcome", ada.name, ada.email, ben.name, ben.email, "baker"]) {
    expect(usage().filter(({ body }) => body.includes(secret))).toEqual([]);
  }
  const hosts = new Set(recorder.requests.map(({ host }) => host));
  // Covers every recorded host: with sharing on, the usage host is the only one, and after a
  // refusal the list is empty.
  expect([...hosts]).toEqual(isShared ? [USAGE_HOST] : []);
});
