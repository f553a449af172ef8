/*
 * Checks how a user gets in and out of the app, and what its page is kept from. Each test has a
 * new machine with the service running, which is stopped however the test ends. The first signs in
 * by link, restarts without the service and signs in again by code; the second tries the network,
 * a frame, another address and closing the window.
 */
import { beforeEach, expect, onTestFinished, test } from "vitest";
import { approveInBrowser } from "./approve-in-browser";
import { type Machine, startMachine, until } from "./start-machine";

const ada = { name: "Ada", email: "ada@example.com" };

let machine: Machine;
let serviceUrl: string;
beforeEach(async () => {
  machine = await startMachine();
  // Registered before the service starts, so that a failed start still ends in `stop`, which uses
  // no `this` and can be handed over bare.
  onTestFinished(machine.stop);
  serviceUrl = (await machine.startService()).url;
});

test("a new user signs in through the browser, stays signed in without the service, opens a link and signs out", async () => {
  let app = await machine.startApp();
  const { link } = await approveInBrowser(machine, app.page, ada, "create");
  await machine.openLink(link);
  await app.page.getByText(ada.email).waitFor();

  await machine.stopService();
  await app.page.getByText("Offline.").waitFor();
  await app.stop();
  app = await machine.startApp();
  await app.page.getByText(ada.email).waitFor();
  await app.page.getByText("Offline.").waitFor();
  await machine.startService();

  await machine.openLink("quillfield-local://roadmap");
  await app.page.getByRole("heading", { name: "Build your roadmap" }).waitFor();

  await app.page.getByRole("button", { name: "Settings" }).click();
  await app.page.getByRole("button", { name: "Log out" }).click();
  await app.page.getByRole("heading", { name: "Sign in to Quillfield" }).waitFor();

  const { code } = await approveInBrowser(machine, app.page, ada, "sign in");
  // The refused code must not spoil the attempt: the right one is taken straight after it.
  await app.page.getByPlaceholder("Paste authorization code").fill("not the code");
  await app.page.getByRole("button", { name: "Use code" }).click();
  await app.page.getByText("Code rejected").waitFor();
  await app.page.getByPlaceholder("Paste authorization code").fill(code);
  await app.page.getByRole("button", { name: "Use code" }).click();
  await app.page.getByText(ada.email).waitFor();
  // They were open when the user left.
  expect(await app.page.getByRole("dialog").count()).toBe(0);
});

test("the page needs no service, reaches no network, and gives what comes from elsewhere no answer", async () => {
  await machine.stopService();
  const { page, exited } = await machine.startApp();
  await page.getByRole("heading", { name: "Sign in to Quillfield" }).waitFor();

  // The service answers on the same port as before, so `serviceUrl` still holds and the attempts
  // below do not fail for want of a listener.
  await machine.startService();
  const reached = await page.evaluate(async (address) => {
    const attempt = (work: Promise<unknown>) => work.then(() => true).catch(() => false);
    const image = new Image();
    image.src = `${address}/desktop/authorize`;
    return [await attempt(fetch(address)), await attempt(image.decode())];
  }, serviceUrl);
  expect(reached).toEqual([false, false]);

  const framed = await page.evaluate(async () => {
    const frame = document.createElement("iframe");
    frame.srcdoc = "<p>elsewhere</p>";
    document.body.append(frame);
    // Gives the frame time to load its own document before its window is asked.
    await new Promise((resolve) => setTimeout(resolve, 300));
    const inner = frame.contentWindow as (Window & { api?: Window["api"] }) | null;
    return inner?.api
      ? inner.api.config.get().then(
          () => "answered",
          () => "refused",
        )
      : "no bridge";
  });
  // Either “refused” or “no bridge” will do.
  expect(framed).not.toBe("answered");

  await page.evaluate(() => {
    location.href = "file:///etc/hostname";
  });
  expect(page.url()).toMatch(/renderer\/index\.html$/);
  await page.getByRole("heading", { name: "Sign in to Quillfield" }).waitFor();
  await page.close();
  // `exited` settles when the app's process ends, so closing the window has to end the app within
  // the limit of `until`.
  await until(() => exited.then(() => true));
});
