/*
 * Checks what the app does outside its main window: a debug window that lists events, and a system
 * notification that brings a minimized window back. The tests share one signed-in typist. The
 * second test closes the browser connection that the typist's page belongs to and opens another,
 * so it has to stay last.
 */
import { setTimeout as wait } from "node:timers/promises";
import { openPage } from "@quillfield/chromium-shell/testing";
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { until } from "./start-machine";
import { startTypist } from "./typist";

let typist: Awaited<ReturnType<typeof startTypist>>;
beforeAll(async () => {
  typist = await startTypist({ notifications: true });
});
afterAll(async () => typist?.machine.stop());

test("developers see every event in a window of their own", async () => {
  const { page, button } = typist;
  await button("Settings").click();
  await button("Developer").click();
  await button("Open debug window").click();
  // The new window turns up among the context's pages some time after the click, so the list is
  // read again until one of them has the debug address.
  const debug = await until(() =>
    page
      .context()
      .pages()
      .find((other) => other.url().endsWith("#debug")),
  );
  const row = (name: string) => debug.getByRole("listitem").filter({ hasText: name });
  await row("sign_in_completed").waitFor();
  await button("Caret").click();
  // nth counts from zero, so this waits for a second such event and a single row isn't enough.
  await row("settings_section_select").nth(1).waitFor();
  await expectAccessibleInBothModes(debug, "debug window");
});

/** The window of a page, as the browser has it. */
async function browserWindow(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  const { windowId } = await devtools.send("Browser.getWindowForTarget");
  return {
    // Asks for the bounds anew at each call, so that it can be polled while the window changes.
    read: async () => (await devtools.send("Browser.getWindowBounds", { windowId })).bounds,
    set: (bounds: { windowState: "minimized" }) =>
      devtools.send("Browser.setWindowBounds", { windowId, bounds }),
  };
}

test("a race about to start is announced over other windows, and its notice leads back", async () => {
  const { machine, page } = typist;
  // The timer runs inside the page and evaluate doesn't wait for it, so a race can still be
  // created after the test has let go of the page. The start is fixed when announce is called:
  // with a delay of 20,000 ms, about 100 of the 120 seconds are left once the race exists.
  const announce = (title: string, delay: number) =>
    page.evaluate(
      ([race, ms]) => {
        setTimeout(async () => {
          const created = await window.api.throwdown.create(race);
          // The service looks at the clock once somebody looks at the race.
          await window.api.throwdown.detail({ throwdownId: created?.id ?? "" });
        }, ms);
      },
      [
        {
          title,
          textSource: "custom",
          textBody: "sixty keys that a good typist types within about ten seconds",
          startBehaviour: "scheduled",
          startPolicy: "exact",
          scheduledStartAt: Date.now() + 120_000,
        },
        delay,
      ] as const,
    );
  // Created while the window is still open, so its notice is expected within the page. The check
  // further down makes sure that it raised no system notification.
  await announce("In sight", 0);
  await page.getByText("In sight starts in 2 minutes").first().waitFor();
  // Several: a busy machine takes its time to notice that the window has gone.
  for (const delay of [2_000, 6_000, 12_000, 20_000]) await announce("Out of sight", delay);
  await (await browserWindow(page)).set({ windowState: "minimized" });
  // A page that a test drives believes itself focused.
  await page.context().browser()?.close();
  await until(() => machine.notifications().join().includes("Out of sight starts in 2 minutes"));
  // Asked only after the later race has been announced, by when a notification for the earlier one
  // would have had its time to come.
  expect(machine.notifications().join()).not.toContain("In sight");

  // The earlier page went with the closed connection, so the windows are looked up again. The
  // debug window of the first test may still be among them.
  const pages = (await openPage(machine.userData)).context().pages();
  const main = pages.find((other) => !other.url().endsWith("#debug"));
  if (!main) throw new Error("The main window is gone");
  const { read } = await browserWindow(main);
  // Clicks about twice a second until the window is no longer minimized.
  await until(async () => {
    // Once is lost when the app hasn't yet heard which number its notification got.
    machine.clickNotification();
    await wait(500);
    return (await read()).windowState !== "minimized";
  });
  // In sight, though the settings were open.
  await main.getByRole("heading", { name: "Lobby" }).waitFor();
});
