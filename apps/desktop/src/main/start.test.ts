/*
 * Checks the main process against the IPC contract and a running test service. Two tests work on
 * the source text of this folder: one looks for a sender of every push, the other asks the service
 * for every API path it finds. The third starts the app with a stubbed auth and a replaced
 * Electron, then leads it through two accounts, a lapsed session, a sign-out and a closed service.
 * Its steps build on each other's state, so their order matters.
 */
import { globSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { signIn, startTestService } from "@quillfield/service/testing";
import type { MeResult } from "@quillfield/validators/account";
import type { DesktopEnvConfig } from "@quillfield/validators/environment";
import { contract, IPC } from "@quillfield/validators/ipc";
import { PREFERENCE_DEFAULTS } from "@quillfield/validators/preferences";
import { expect, onTestFinished, test, vi } from "vitest";
import { app, BrowserWindow, callMain, isHandled } from "../../test/electron";
import { temporaryFolder } from "../../test/temporary-folder";

/**
 * vi.mock is lifted above the imports, so the object it hands out has to be hoisted too. The last
 * test fills in CONFIG once the service has an address.
 */
const environment = vi.hoisted(() => ({
  CONFIG: {} as DesktopEnvConfig,
  ENV_NAME: "local",
  DEBUG_TOOLS_ENABLED: true,
}));
vi.mock("../shared/environment", () => environment);

const { waitFor } = vi;
const entries = Object.values(contract).flatMap((group) => Object.values(group));
/**
 * Tests are left out, or a channel merely named in this file would count as sent.
 */
const code = globSync("**/*.ts", { cwd: import.meta.dirname, exclude: ["**/*.test.ts"] })
  .map((file) => readFileSync(join(import.meta.dirname, file), "utf8"))
  .join("\n");

test("every push of the contract is sent by somebody", () => {
  const pushes = entries.filter(({ kind }) => kind !== "call").map(({ channel }) => `${channel}`);
  // The contract knows channels by value while the sources write IPC.name, so each value is led
  // back to its key.
  const names = Object.keys(IPC).filter((name) => pushes.includes(IPC[name as keyof typeof IPC]));
  // The word boundary keeps a longer name from counting for a shorter one that it begins with.
  expect(
    names.filter((name) => !new RegExp(`IPC\\.${name}\\b`).test(code)),
    "pushes that nobody sends",
  ).toEqual([]);
});

test("every path that the app asks is one of the service's", async () => {
  const service = await startTestService();
  onTestFinished(service.close);
  // A path ends at a quote, a backtick or a question mark.
  // `/api/throwdowns/${throwdownId}/results` becomes /api/throwdowns/id/results, and
  // `/api/throwdowns${query}` becomes /api/throwdowns.
  const asked = [...code.matchAll(/["`](\/api\/[^"`?]*)/g)]
    // Whatever is inserted elsewhere than behind a slash is a query.
    .map(([, path = ""]) => path.replace(/\/\$\{.*?\}/g, "/id").replace(/\$\{.*/, ""))
    .filter((path) => !path.endsWith("/ws"));
  // Guards the search itself: if the pattern matched nothing, the check below would pass on an
  // empty list.
  expect(asked).toContain("/api/games/id/score");
  // The text doesn't tell which method goes with a path, so all five are tried without a cookie,
  // and a single 401 is enough.
  const isServed = async (path: string) => {
    const methods = ["GET", "POST", "PUT", "PATCH", "DELETE"];
    const calls = methods.map((method) => fetch(service.url + path, { method }));
    // A route refuses whoever isn't signed in, before it looks for anything.
    return (await Promise.all(calls)).some(({ status }) => status === 401);
  };
  const unserved: string[] = [];
  for (const path of new Set(asked)) if (!(await isServed(path))) unserved.push(path);
  expect(unserved, "paths that no feature of the service's features.ts answers").toEqual([]);
});

test("the app works for whoever is signed in, also without the service", async () => {
  const service = await startTestService();
  // Set before start is imported below, so that a module reading it while loading already finds
  // the service.
  environment.CONFIG = {
    apiBaseUrl: service.url,
    webBaseUrl: service.url,
    protocolScheme: "quillfield-local",
    clientId: "desktop",
  };
  const userData = temporaryFolder();
  app.getPath = () => userData;
  // The state behind the stubbed auth. Changing the cookie alone lets a session lapse unannounced;
  // onIn and onOut hold the hooks that onAppReady registers, for the test to fire by hand.
  const session = {
    cookie: await signIn(service, "ada"),
    onIn: (_userId: string) => {},
    onOut: () => {},
  };

  const { onAppReady } = await import("./start");
  onAppReady({
    accessHeaders: {},
    deepLinks: { takePending: () => null },
    auth: {
      getCookie: () => session.cookie,
      getLastUserId: () => null,
      setupAuthMain() {},
      confirmSession: async () => {},
      extendSession: async () => {},
      setOnSignedIn: (hook) => {
        session.onIn = hook;
      },
      setOnSignedOut: (hook) => {
        session.onOut = hook;
      },
      setActiveOrganization: async () => true,
      async signOutEverywhere() {
        // Emptied before the hook runs, so the features hear of the sign-out when the cookie is
        // already gone.
        session.cookie = "";
        session.onOut();
        return true;
      },
    },
  });
  // Makes onAppReady call the features' stop hooks, so their work doesn't outlive the test.
  onTestFinished(() => void app.emit("before-quit"));
  const calls = entries.flatMap(({ kind, channel }) => (kind === "call" ? [channel] : []));
  expect(
    calls.filter((channel) => !isHandled(channel)),
    "calls that no feature of features.ts handles",
  ).toEqual([]);

  const [window] = BrowserWindow.getAllWindows();
  const preferenceNews = () =>
    window?.received.filter(([channel]) => channel === IPC.appOnPreferencesUpdated);
  const me = (await callMain(IPC.appMe)) as MeResult;
  expect(me.user.name).toBe("ada");
  expect(await callMain(IPC.appPreferences)).toEqual(PREFERENCE_DEFAULTS);

  // Another of ada's devices, until she signs out here and ben signs in.
  const changeTheme = (cookie: string, theme: string) =>
    fetch(`${service.url}/api/me/preferences`, {
      method: "PATCH",
      headers: { cookie, "content-type": "application/json" },
      body: JSON.stringify({ theme }),
    });
  const ada = session.cookie;
  // The change is sent again with each attempt, because one made before the app listens could pass
  // unheard.
  await waitFor(async () => {
    await changeTheme(ada, "forest");
    expect(preferenceNews()).toContainEqual([IPC.appOnPreferencesUpdated, { theme: "forest" }]);
  });
  expect(await callMain(IPC.customTextRemember, { text: "ada's" })).toMatchObject({
    body: "ada's",
  });

  // What she chooses after her session has lapsed is kept until she is back, and for her alone.
  const soundError = !PREFERENCE_DEFAULTS.soundError;
  // False says that the service didn't take the choice; the check after her return shows that it
  // was kept all the same.
  const chooseWithoutSession = async (chosen: boolean) => {
    session.cookie = "";
    expect(await callMain(IPC.appPreferencesSet, { soundError: chosen })).toBe(false);
  };
  await chooseWithoutSession(soundError);
  session.cookie = ada;
  session.onIn(me.user.id);
  expect(await callMain(IPC.appPreferences)).toMatchObject({ soundError });
  // Leaves a second choice unsent at the sign-out, so that ben's preferences can show whether it
  // leaks to him.
  await chooseWithoutSession(soundError);
  await callMain(IPC.appSignOut);
  expect(await callMain(IPC.appMe)).toBeNull();
  expect(await callMain(IPC.customTextList)).toEqual([]);

  session.cookie = await signIn(service, "ben");
  session.onIn("ben");
  // Ada's other device goes on with her old cookie. Her change goes out before ben's in each
  // round, which gives the later check for a missing "retro" its weight.
  await waitFor(async () => {
    await changeTheme(ada, "retro");
    await changeTheme(session.cookie, "sea");
    expect(preferenceNews()).toContainEqual([IPC.appOnPreferencesUpdated, { theme: "sea" }]);
  });
  expect(preferenceNews()).not.toContainEqual([IPC.appOnPreferencesUpdated, { theme: "retro" }]);
  // Ada chose the opposite of this default, so finding it proves that ben didn't inherit her
  // choice.
  const { soundError: own } = PREFERENCE_DEFAULTS;
  expect(await callMain(IPC.appPreferences)).toMatchObject({ theme: "sea", soundError: own });

  const noRuns = { items: [], nextCursor: null, isPartial: false };
  await waitFor(async () => expect(await callMain(IPC.replayList, {})).toEqual(noRuns));

  vi.spyOn(console, "error").mockReturnValue();
  await callMain(IPC.appMe);
  await service.close();
  expect(await callMain(IPC.appMe)).toBeNull();
  await callMain(IPC.customTextRemember, { text: "ben's" });
  // An array must match in length too, so a leftover text of ada's would fail this.
  expect(await callMain(IPC.customTextList)).toMatchObject([{ body: "ben's" }]);
  expect(await callMain(IPC.replayList, {})).toEqual(noRuns);

  // On macOS the app stays when its window is closed.
  for (const comingBack of ["activate", "second-instance", "open-url"]) {
    // Every round starts without a window, so the one counted afterwards was opened by the event.
    BrowserWindow.getAllWindows()[0]?.destroy();
    app.emit(comingBack, {});
    expect(BrowserWindow.getAllWindows(), comingBack).toHaveLength(1);
  }
});
