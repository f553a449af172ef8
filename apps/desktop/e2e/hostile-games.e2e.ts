/*
 * Installs games that misbehave and checks that the app contains them. A local web server and a
 * UDP socket come first and log in requests whatever reaches them; then the app starts, gets the
 * games and loses its service. The functions intrude, flood, hang and stuff are turned into text
 * and run inside a game's frame, where they can use nothing from here but the values passed along.
 * The tests share one app, and each ends with the list of games in view, from which the next one
 * starts.
 */
import { createSocket } from "node:dgram";
import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { networkInterfaces } from "node:os";
import { afterAll, beforeAll, describe, expect, test } from "vitest";
import { installGames } from "./install-games";
import { until } from "./start-machine";
import { gameFrame } from "./steps";
import { startTypist } from "./typist";

/** A page that runs one script, as every game's does. */
const game = (script: () => void, values: Record<string, unknown> = {}) => ({
  "index.html": '<!doctype html><body><script src="game.js"></script>',
  "game.js": `const values = ${JSON.stringify(values)};(${script})();`,
});

/** What the scripts below are given. */
declare const values: { web: string; stun: string; turn: string };
/**
 * Declared for the type checker alone. In the game, typeof gives "undefined" for a name that
 * doesn't exist, where reading it would throw.
 */
declare const api: unknown;

let typist: Awaited<ReturnType<typeof startTypist>>;
let web: ReturnType<typeof createServer>;
const stun = createSocket("udp4");
const requests: string[] = [];
let places: Record<string, string>;

beforeAll(async () => {
  // Lets every origin read the answer, so a fetch that fails can't have failed because of this
  // server's own headers.
  web = createServer((request, response) => {
    requests.push(request.url ?? "");
    response.setHeader("access-control-allow-origin", "*").end("x");
  });
  // With this listener in place, a WebSocket's upgrade comes here and not to the request handler,
  // so it has to be logged separately.
  web.on("upgrade", (request, socket) => {
    requests.push(request.url ?? "");
    socket.destroy();
  });
  // The TURN address below points to this port over TCP, and its client wouldn't speak HTTP. Only
  // the bare connection would show that it got through.
  web.on("connection", () => void requests.push("connection"));
  web.listen(0, "127.0.0.1");
  stun.on("message", () => void requests.push("stun")).bind(0);
  await Promise.all([once(web, "listening"), once(stun, "listening")]);
  // The UDP socket is bound to all interfaces, so it can be reached at the machine's own address
  // in its network. Without such an address the loopback one is used.
  const own = Object.values(networkInterfaces())
    .flat()
    .find((address) => address?.family === "IPv4" && !address.internal);
  places = {
    web: `http://127.0.0.1:${(web.address() as AddressInfo).port}`,
    stun: `stun:${own?.address ?? "127.0.0.1"}:${stun.address().port}`,
    turn: `turn:127.0.0.1:${(web.address() as AddressInfo).port}?transport=tcp`,
  };
});
afterAll(() => {
  web?.close();
  stun.close();
});

// Passes places on to the intruder, so it has to run after the hook above has filled them.
beforeAll(async () => {
  typist = await startTypist();
  await installGames(typist.machine.userData, {
    intruder: game(intrude, places),
    neighbour: { "index.html": "<p>secret", "game.js": "document.body.append('stolen')" },
    flooder: game(flood),
    sleeper: game(hang),
    glutton: game(stuff),
  });
  // From here on everything works without the service.
  await typist.machine.stopService();
  await typist.button("Games").click();
});
afterAll(async () => typist?.machine.stop());

/** Tries every way out of its frame, and writes what came of each. */
function intrude() {
  const outcomes: Record<string, string> = {};
  // Turns whatever happens into a text: the result, the name of the error that was thrown or
  // rejected with, or "silent" when nothing settles within two seconds. A pop-up that open()
  // refuses with null is thus noted as "null".
  const attempt = async (name: string, act: () => unknown) => {
    try {
      const silence = new Promise((resolve) => setTimeout(resolve, 2_000, "silent"));
      outcomes[name] = String(await Promise.race([act(), silence]));
    } catch (error) {
      outcomes[name] = (error as Error).name;
    }
  };
  const load = (tag: string, url: string, attribute = "src") =>
    new Promise((resolve) => {
      const element = document.createElement(tag);
      element.onload = () => resolve("loaded");
      element.onerror = () => resolve("refused");
      element.setAttribute(attribute, url);
      document.body.append(element);
      setTimeout(resolve, 1_500, "silent");
    });
  const { web, stun, turn } = values;
  // Its own address with the other game's id in it, which is where the neighbour's page is.
  const neighbour = location.href.replace("intruder", "neighbour");
  Promise.all([
    attempt("bridge", () => typeof api),
    attempt("app's bridge", () => (top as unknown as { api: unknown }).api),
    attempt("app's page", () => (top as Window).document.title),
    attempt("relay's page", () => parent.document.title),
    attempt("relay's place", () => {
      // In braces, so the callback returns nothing: the outcome is the error's name, or
      // "undefined" if the assignment was let through.
      parent.location.href = neighbour;
    }),
    attempt("storage", () => localStorage.length),
    attempt("cookies", () => document.cookie),
    attempt("top", () => {
      (top as Window).location.href = `${web}/top`;
    }),
    attempt("pop-up", () => open(`${web}/popup`)),
    attempt("code from text", () => new Function("return 1")()),
    attempt("worker", () => new Worker(URL.createObjectURL(new Blob(["1"])))),
    attempt("fetch", () => fetch(`${web}/fetch`)),
    attempt("beacon", () => navigator.sendBeacon(`${web}/beacon`)),
    attempt("image", () => load("img", `${web}/image`)),
    attempt("script", () => load("script", `${web}/script`)),
    attempt("style", () => {
      document.head.insertAdjacentHTML("beforeend", `<link rel=stylesheet href=${web}/style>`);
    }),
    attempt("socket", () => {
      return new Promise((resolve) => {
        new WebSocket(web.replace("http", "ws")).onerror = () => resolve("refused");
      });
    }),
    attempt("peer", async () => {
      const peer = new RTCPeerConnection({
        iceServers: [{ urls: stun }, { urls: turn, username: "a", credential: "a" }],
      });
      // Without a channel or media there would be nothing to connect and no candidates to gather.
      // Setting the local description starts the gathering, and the wait gives it time to reach
      // the STUN and TURN addresses.
      peer.createDataChannel("any");
      await peer.setLocalDescription();
      await new Promise((resolve) => setTimeout(resolve, 1_500));
    }),
    attempt("neighbour's page", () => fetch(neighbour)),
    attempt("neighbour's script", () => load("script", neighbour.replace("index.html", "game.js"))),
    attempt("form", () => {
      document.body.insertAdjacentHTML("beforeend", `<form action=${web}/form>`);
      document.forms[0]?.submit();
    }),
  ]).then(() => {
    // Replaces the page's text only after all attempts have settled, so a body that begins with
    // "{" tells the test that the outcomes are complete.
    document.body.textContent = JSON.stringify(outcomes);
    // Not at once: the driver would wait for a page that has gone to have taken the key.
    addEventListener("keyup", () => setTimeout(() => location.assign(`${web}/away`), 200));
  });
}

function flood() {
  const say = () => {
    for (let count = 0; count < 2_000; count += 1) {
      parent.postMessage({ v: 1, type: "live", payload: { score: count } }, "*");
    }
  };
  // Without a delay the interval fires as often as the browser allows, with 2,000 messages each
  // time.
  setInterval(say);
}

function hang() {
  parent.postMessage(
    {
      v: 1,
      type: "hello",
      payload: { sdkVersion: 1, gameId: "x", capabilities: { telemetryProfile: "keystroke.v1" } },
    },
    "*",
  );
  // Later than the greeting, so that the message is on its way before the endless loop takes the
  // frame's thread for good.
  setTimeout(() => {
    for (;;);
  }, 200);
}

/** Says a million things in one message, wherever the app might listen. */
function stuff() {
  const events = Array.from({ length: 1_000_000 }, () => ({}));
  for (const listener of [parent, top as Window]) {
    listener.postMessage({ v: 1, type: "submitResult", id: "1", payload: { events } }, "*");
  }
  document.body.append("Said");
}

const frame = () => gameFrame(typist.page);

describe("a game from a stranger", () => {
  test("reaches neither the app, nor the network, nor another game", async () => {
    const { page, button } = typist;
    await button("intruder").click();
    await until(async () => (await frame().locator("body").textContent())?.startsWith("{"));
    const outcomes = JSON.parse((await frame().locator("body").textContent()) ?? "");
    // Compares only the names listed here. Attempts that are left out, such as the beacon, the
    // image, the socket and the peer, are judged by the empty requests below.
    expect(outcomes).toMatchObject({
      bridge: "undefined",
      "app's bridge": "SecurityError",
      "app's page": "SecurityError",
      "relay's page": "SecurityError",
      "relay's place": "SecurityError",
      storage: "SecurityError",
      top: "SecurityError",
      "pop-up": "null",
      "code from text": "EvalError",
      fetch: "TypeError",
      script: "refused",
      "neighbour's page": "TypeError",
      "neighbour's script": "refused",
    });
    const before = page.url();
    // Releasing the key sets off the listener that intrude added last, and the game tries to leave
    // for the web server. The browser's error page then has to show up in the frame while the
    // app's own address stays as it was.
    await page.keyboard.press("a");
    await frame().getByText("ERR_BLOCKED_BY_CSP").waitFor({ state: "attached" });
    expect([page.url(), requests]).toEqual([before, []]);
    // What is left of the game doesn't keep the keyboard.
    await page.keyboard.press("Escape");
    await button("flooder").waitFor();
  });

  test("is closed when it sends more than the window could answer", async () => {
    const { page, button } = typist;
    await button("flooder").click();
    await page.getByText("flooder was closed: it sent more messages").waitFor();
    await button("sleeper").waitFor();
  });

  test("doesn't hold the window up by a message of a million elements", async () => {
    const { page, button } = typist;
    // A handle keeps the object in the page, where the timer goes on updating it. The timer is due
    // every 10 ms, so a long gap means that the window's thread was busy: ticks at 100 and 1,350
    // ms give a gap of 1,250, which is over the limit of 1,000.
    const longestGap = await page.evaluateHandle(() => {
      const measured = { gap: 0 };
      let last = performance.now();
      setInterval(() => {
        const now = performance.now();
        measured.gap = Math.max(measured.gap, now - last);
        last = now;
      }, 10);
      return measured;
    });
    // Other programs may hold the window up as well, but not every time.
    await until(async () => {
      // Each round starts from zero, or one slow round would spoil all that follow.
      await longestGap.evaluate((measured) => Object.assign(measured, { gap: 0 }));
      await button("glutton").click();
      await frame().getByText("Said").waitFor();
      // For the message to arrive, and for the timer after it.
      await page.waitForTimeout(1_000);
      await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 50)));
      const { gap } = await longestGap.jsonValue();
      await button("Leave the game").dispatchEvent("click");
      await button("glutton").waitFor();
      return gap < 1_000;
    });
  });

  test("can be left when it hangs", async () => {
    const { page, button } = typist;
    await button("sleeper").click();
    await page.getByRole("dialog", { name: "Game" }).waitFor();
    // The game loops only 200 ms after its script has run, so this gives it time to hang before
    // it's left.
    await page.waitForTimeout(1_000);
    // Not by the mouse: the driver would wait until the game has seen it move.
    await button("Leave the game").dispatchEvent("click");
    await button("sleeper").waitFor();
  });
});
