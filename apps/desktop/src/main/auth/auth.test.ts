/*
 * Tests sign-in, session and sign-out against a running service, with Electron replaced by an
 * object that records handlers, listeners, opened addresses and registered schemes. A test plays
 * the page by calling the recorded handlers and the browser by posting the form of the opened
 * address. Calling start again with the same file name acts as a restart, because the storage file
 * is what both have in common. The order of the tests matters: the first creates Ada's account in
 * the shared service, and later ones sign in to it.
 */
import { mkdirSync, mkdtempSync, readFileSync, rmSync } from "node:fs";
import { registerHooks } from "node:module";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createService, type Service } from "@quillfield/service";
import { afterAll, beforeAll, describe, expect, onTestFinished, test, vi } from "vitest";
import { createFileStorage } from "../core/key-file";
import { ownPages } from "../core/own-pages";

/**
 * The mock of electron is hoisted above the imports, so the object that it hands out has to be
 * made in a hoisted block as well.
 */
const shell = vi.hoisted(() => {
  const handlers = new Map<string, (...values: unknown[]) => Promise<unknown>>();
  const listeners = new Map<string, (...values: unknown[]) => Promise<void>>();
  const opened: string[] = [];
  const encryption = { available: true };
  const schemes: { scheme: string }[][] = [];
  const electron = {
    app: {
      userAgentFallback: "Quillfield",
      setAsDefaultProtocolClient: () => true,
      requestSingleInstanceLock: () => true,
      isPackaged: true,
      // Never resolves, so nothing that waits for the app to be ready runs in these tests.
      whenReady: () => new Promise(() => {}),
      on: (name: string, listener: (...values: unknown[]) => Promise<void>) =>
        listeners.set(name, listener),
    },
    BrowserWindow: { getAllWindows: () => [] },
    ipcMain: {
      handle: (channel: string, handler: (...values: unknown[]) => Promise<unknown>) => {
        // Electron, too, throws on a second handler for a channel. That is why start empties the
        // map before it sets up another auth.
        if (handlers.has(channel)) throw new Error(`A second handler for ${channel}`);
        handlers.set(channel, handler);
      },
      removeHandler: (channel: string) => handlers.delete(channel),
    },
    net: {},
    protocol: {
      registerSchemesAsPrivileged: (list: { scheme: string }[]) => void schemes.push(list),
    },
    safeStorage: {
      isEncryptionAvailable: () => encryption.available,
      // XOR with a fixed byte undoes itself, so decryptString does the same again: "a" (0x61)
      // becomes 0x3b and then "a" once more. It is enough to keep plain text out of the files that
      // the tests search.
      encryptString: (text: string) => Buffer.from(text).map((byte) => byte ^ 0x5a),
      decryptString: (bytes: Buffer) => Buffer.from(bytes.map((byte) => byte ^ 0x5a)).toString(),
    },
    session: {},
    shell: { openExternal: async (url: string) => void opened.push(url) },
    webContents: { getFocusedWebContents: () => null },
  };
  // The module made from source text below can't reach this scope, so it finds the object on
  // globalThis.
  Object.assign(globalThis, { electronForTest: electron });
  return { electron, handlers, listeners, opened, encryption, schemes };
});

vi.mock("electron", () => ({ default: shell.electron, ...shell.electron }));

/**
 * A module has to write out its named exports; it can't spread an object into them as the mock's
 * factory does.
 */
const source = `const electron = globalThis.electronForTest;
export default electron;
export const { shell } = electron;`;
// The sign-in client is loaded by Node itself, where the mock doesn't reach.
const hooks = registerHooks({
  resolve: (specifier, context, next) =>
    specifier === "electron"
      ? { url: `data:text/javascript,${encodeURIComponent(source)}`, shortCircuit: true }
      : next(specifier, context),
});
// Electron sets this type in its main process, and plain Node doesn't.
Object.assign(process, { type: "browser" });

let service: Service;
const folder = mkdtempSync(join(tmpdir(), "quillfield-auth-"));
/**
 * Collects the pushes to the window over all starts, so a test looks at the last one or empties
 * the list first.
 */
const sent: [string, unknown][] = [];

async function start(fileName: string) {
  // Imported here and not at the top, so that the resolve hook and the process type are in place
  // before the sign-in client is loaded.
  const { createAuth } = await import("./auth");
  shell.handlers.clear();
  const window = {
    isMinimized: () => false,
    focus: () => {},
    webContents: { send: (...push: [string, unknown]) => sent.push(push) },
  };
  const auth = createAuth({
    config: {
      apiBaseUrl: service.url,
      webBaseUrl: service.url,
      protocolScheme: "quillfield-local",
      clientId: "desktop",
    },
    accessHeaders: {},
    openStorage: () => createFileStorage(folder, fileName, { dropsOld: true }),
    getMainWindow: () => window as never,
    otherSchemes: [{ scheme: "qf-game" }],
  });
  auth.setupAuthMain();
  return auth;
}

/**
 * The sender is a page of the app unless a test gives another address. A name without a handler
 * answers undefined.
 */
const call = (name: string, payload?: unknown, url = ownPages.url()) =>
  shell.handlers.get(`auth:${name}`)?.({ senderFrame: { url } }, payload);

/** What the user does in the browser; answers the link that the page opens. */
async function approveInBrowser(fields: Record<string, string>) {
  // The shell only records the address that would be opened, so the form is posted to the last one
  // recorded.
  await call("requestAuth");
  const page = await fetch(shell.opened.at(-1) ?? "", {
    method: "POST",
    headers: { origin: service.url },
    body: new URLSearchParams(fields),
  });
  // Without such a link on the page this is an empty string, and signIn then passes on an
  // undefined token.
  return /href="(quillfield-local:[^"]+)"/.exec(await page.text())?.[1] ?? "";
}

async function signIn(fields: Record<string, string>) {
  const link = await approveInBrowser(fields);
  await call("authenticate", { token: link.split("#token=")[1] });
}

const ada = { email: "ada@example.com", password: "a long password" };
const readMe = async (cookie: string) =>
  (await fetch(`${service.url}/api/me`, { headers: { cookie } })).json();

beforeAll(async () => {
  // Port 0 lets the system pick a free port; the tests take the address from service.url.
  service = await createService({ port: 0, dataFolder: join(folder, "service") });
});
afterAll(async () => {
  hooks.deregister();
  // The service keeps its data inside the folder that is removed next, so it has to be closed
  // first.
  await service.close();
  rmSync(folder, { recursive: true });
});

describe("createAuth", () => {
  test("registers the schemes of the whole app in one list, as it has to be", async () => {
    shell.schemes.length = 0;
    await start("schemes.json");
    const names = shell.schemes.map((list) => list.map(({ scheme }) => scheme));
    // One inner list means one call. Two lists would mean that the schemes had been registered
    // separately.
    expect(names).toEqual([["quillfield-local", "qf-game"]]);
  });

  test("signs in by the browser's link, keeps the session encrypted and signs out everywhere", async () => {
    const auth = await start("link.json");
    const signedIn = vi.fn();
    const signedOut = vi.fn();
    // Reads the cookie inside the callback, which shows that the session is already in place when
    // the callback runs.
    auth.setOnSignedIn(() => signedIn(auth.getCookie()));
    auth.setOnSignedOut(signedOut);

    const link = await approveInBrowser({ step: "create", name: "Ada", ...ada });
    // On Windows and Linux a link starts the app a second time, and the running instance gets the
    // link among the other's arguments.
    await shell.listeners.get("second-instance")?.({}, ["quillfield", link], "");

    const cookie = auth.getCookie();
    expect(signedIn).toHaveBeenCalledWith(cookie);
    expect(sent.at(-1)).toMatchObject(["auth:authenticated", { email: ada.email }]);
    expect(await call("getUser")).toMatchObject({ email: ada.email });
    // The pattern stops at the first dot or semicolon. The check for an empty token makes a failed
    // match plain before the file is searched for it.
    const token = /session_token=([^;.]+)/.exec(cookie)?.[1] ?? "";
    expect(token).not.toBe("");
    expect(readFileSync(join(folder, "link.json"), "utf8")).not.toContain(token);
    // The second auth has only the file to go by, so the cookie was both written and readable
    // again.
    expect((await start("link.json")).getCookie()).toBe(cookie);

    const { organizations } = await readMe(cookie);
    expect(await auth.setActiveOrganization(organizations[0].id)).toBe(true);
    expect((await readMe(cookie)).activeOrganizationId).toBe(organizations[0].id);
    expect(await auth.setActiveOrganization("somebody-elses")).toBe(false);
    expect(await auth.setActiveOrganization(null)).toBe(true);
    expect((await readMe(cookie)).activeOrganizationId).toBeNull();

    expect(await auth.signOutEverywhere()).toBe(true);
    expect(signedOut).toHaveBeenCalledOnce();
    expect(auth.getCookie()).toBe("");
    // Tries the old cookie once more: the service itself has ended the session, beyond this device
    // having dropped its copy.
    expect((await fetch(`${service.url}/api/me`, { headers: { cookie } })).status).toBe(401);
  });

  test("takes a pasted code, refuses a wrong one, and writes nothing without encryption", async () => {
    // All tests share this flag, and it stays off until the next one turns it on again.
    shell.encryption.available = false;
    const auth = await start("code.json");
    const link = await approveInBrowser({ step: "sign-in", ...ada });
    const code = link.split("#token=")[1] ?? "";
    const { state } = JSON.parse(Buffer.from(code, "base64url").toString());
    // Keeps the state of a code that was really issued and changes the identifier, so a matching
    // state alone mustn't be enough.
    const forged = Buffer.from(JSON.stringify({ identifier: "x", state })).toString("base64url");

    await expect(call("authenticate", { token: "no code" })).rejects.toThrow();
    // The code is a good one here and only the sender is wrong: a page of another scheme is
    // refused even though the app registers that scheme.
    await expect(call("authenticate", { token: code }, "qf-game://one/")).rejects.toThrow("sender");
    await expect(call("authenticate", { token: forged })).rejects.toThrow("refused");
    expect(auth.getCookie()).toBe("");

    const next = await approveInBrowser({ step: "sign-in", ...ada });
    await call("authenticate", { token: next.split("#token=")[1] });
    expect((await readMe(auth.getCookie())).user.email).toBe(ada.email);
    // The session worked just now, so it lives in memory alone: without encryption the file isn't
    // even created.
    expect(() => readFileSync(join(folder, "code.json"))).toThrow("ENOENT");
  });

  test("signs out on this device when the service can't be reached", async () => {
    shell.encryption.available = true;
    // This test closes its service, so it uses one of its own and puts the shared one back at the
    // end. Both start and signIn use whatever the variable holds when they are called.
    const running = service;
    service = await createService({ port: 0, dataFolder: join(folder, "stopped") });
    const auth = await start("offline.json");
    await signIn({ step: "create", name: "Ada", ...ada });
    expect(auth.getCookie()).not.toBe("");

    const logged = vi.spyOn(console, "error").mockReturnValue();
    await service.close();
    // No answer isn't a no: the user stays signed in, also over the restart below.
    await auth.confirmSession();
    expect(await call("getUser")).toMatchObject({ email: ada.email });
    await start("offline.json");
    expect(await call("getUser")).toMatchObject({ email: ada.email });
    // The remembered user is encrypted as well, not just the token.
    expect(readFileSync(join(folder, "offline.json"), "utf8")).not.toContain("ada");

    // False says that the service couldn't be told. The device is signed out all the same, and the
    // restart below finds no session either.
    expect(await auth.signOutEverywhere()).toBe(false);
    expect(await auth.setActiveOrganization(null)).toBe(false);
    expect(logged).toHaveBeenCalledTimes(2);
    expect(auth.getCookie()).toBe("");
    expect((await start("offline.json")).getCookie()).toBe("");
    expect(await call("getUser")).toBeNull();
    service = running;
  });

  test.each([
    ["signs out", "full.json"],
    ["gives way to another user", "switched.json"],
  ])("whoever %s on a full disk is not back after a restart", async (leaving, fileName) => {
    const auth = await start(fileName);
    await signIn({ step: "sign-in", ...ada });
    expect((await start(fileName)).getCookie()).not.toBe("");

    // A folder under the name of the temporary file makes writing that file fail, which has the
    // effect of a full disk.
    mkdirSync(join(folder, `${fileName}.tmp`));
    vi.spyOn(console, "error").mockReturnValue();
    if (leaving === "signs out") await auth.signOutEverywhere();
    else await signIn({ step: "create", name: "Cy", ...ada, email: "cy@example.com" });
    // Cy's session couldn't be saved either, so nobody is found in both cases. Finding Ada would
    // mean that her old file had outlived her session.
    const restarted = await start(fileName);
    expect(restarted.getCookie()).toBe("");
    expect(await call("getUser")).toBeNull();
  });

  test("signs this device out when the service has ended its session", async () => {
    const auth = await start("ended.json");
    const signedOut = vi.fn();
    auth.setOnSignedOut(signedOut);
    await signIn({ step: "sign-in", ...ada });
    // Confirming a session that the service still knows must change nothing; without this check, a
    // sign-out on whatever answer would pass too.
    await auth.confirmSession();
    expect(signedOut).not.toHaveBeenCalled();

    const headers = { cookie: auth.getCookie(), origin: service.url };
    // Goes to the service directly, so this auth learns of the end only when it next confirms.
    await fetch(`${service.url}/api/auth/revoke-sessions`, { method: "POST", headers });
    await auth.confirmSession();
    expect(signedOut).toHaveBeenCalledOnce();
    expect(sent.at(-1)).toEqual(["auth:user-updated", null]);
    expect([auth.getCookie(), await call("getUser")]).toEqual(["", null]);
  });

  test("doesn't end a session by an answer about the one before", async () => {
    const { createSessionUser } = await import("./session-user");
    // Resolved by hand, so that the answer arrives after the other session has begun.
    const answer = Promise.withResolvers<null>();
    const over = vi.fn();
    const session = createSessionUser({
      storage: createFileStorage(folder, "late.json"),
      hasSession: () => true,
      askService: () => answer.promise,
      onUpdated() {},
      onSessionOver: over,
      onSessionLapsed() {},
    });
    session.begin({ id: "ada", name: "Ada", email: ada.email });
    const confirmed = session.confirm();
    session.begin({ id: "ben", name: "Ben", email: "ben@example.com" });
    // The question was asked during Ada's session, and by now Ben's has begun, so this answer says
    // nothing about his.
    answer.resolve(null);
    await confirmed;
    expect(over).not.toHaveBeenCalled();
  });

  test("extends a session in use, and expects the same user back when one has lapsed", async () => {
    let auth = await start("lapsed.json");
    const signedOut = vi.fn();
    auth.setOnSignedOut(signedOut);
    // Without fake timers this moves only the date, by 86,400,000 ms a day; timers and requests go
    // on as usual.
    const letPass = (days: number) => vi.setSystemTime(Date.now() + days * 86_400_000);
    onTestFinished(() => void vi.useRealTimers());
    await signIn({ step: "sign-in", ...ada });

    // Nine days pass in steps of three with an extension after each, and the session lasts. The
    // single step of nine days further down ends it, so it is the extensions that keep it alive.
    for (const days of [3, 3, 3]) {
      letPass(days);
      await auth.extendSession();
    }
    expect(await call("getUser")).toMatchObject({ email: ada.email });

    letPass(9);
    sent.length = 0;
    // Several checks notice the same lapse, two of them at once, yet the page may be told only
    // once.
    await Promise.all([auth.confirmSession(), auth.extendSession()]);
    await auth.confirmSession();
    expect(sent).toEqual([["auth:user-updated", null]]);
    expect(await call("getUser")).toBeNull();
    // After the restart no user is shown, but the one who lapsed must still be known: Ada's return
    // doesn't count as a sign-out. The new auth needs the listener set again.
    auth = await start("lapsed.json");
    auth.setOnSignedOut(signedOut);
    expect(await call("getUser")).toBeNull();
    await signIn({ step: "sign-in", ...ada });
    expect(await call("getUser")).toMatchObject({ email: ada.email });
    expect(signedOut).not.toHaveBeenCalled();

    // A clock that is set right again brings back the session that it had ended.
    letPass(30);
    await auth.confirmSession();
    expect(await call("getUser")).toBeNull();
    letPass(-30);
    await auth.extendSession();
    expect(sent.at(-1)).toEqual(["auth:user-updated", expect.objectContaining({ name: "Ada" })]);
    expect(await call("getUser")).toMatchObject({ email: ada.email });

    // This time someone else signs in after the lapse. That does end Ada's time here, so signedOut
    // is called now, for the first time in the whole test.
    letPass(9);
    await auth.confirmSession();
    await signIn({ step: "create", name: "Ben", email: "ben@example.com", password: ada.password });
    expect(signedOut).toHaveBeenCalledOnce();
  });
});
