/*
 * Drives one built app on a test display and checks how far its page can reach: requests, device
 * features, the network, other addresses, new windows, and frames served by the app itself. A
 * local web server notes the requests that get to it in `requests`, so an empty list shows that
 * nothing got out. The tests share one page and run in order, so those that navigate see to it
 * that the page is home again before they end. Code passed to `app.run` runs in the main process
 * and answers with events, and the listeners it adds stay for later tests. The last test starts a
 * second app from the same build.
 */
import { createSocket } from "node:dgram";
import { rmSync, writeFileSync } from "node:fs";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { networkInterfaces } from "node:os";
import type { Page } from "playwright-core";
import { afterAll, beforeAll, describe, expect, test } from "vitest";
import { openDisplay, type TestDisplay } from "../src/testing";
import { buildApp, startApp, type TestApp, until } from "./start-app";

let display: TestDisplay;
let built: string;
let app: TestApp;
let page: Page;
let server: Server;
let web: string;
/**
 * Paths in the order they came in, from plain requests and WebSocket upgrades alike. The first
 * test needs the list empty, and the last one empties it before its own check.
 */
const requests: string[] = [];

beforeAll(async () => {
  server = createServer((request, response) => {
    requests.push(request.url ?? "");
    response.setHeader("content-type", "text/html");
    response.end("from the web");
  });
  // Node gives an upgrade to this listener and not to the request handler, so without it a
  // WebSocket attempt would leave no trace. Only the attempt counts, so the socket is cut at once.
  server.on("upgrade", (request, socket) => {
    requests.push(request.url ?? "");
    socket.destroy();
  });
  // Port 0 lets the system pick a free port. The address below can be read only once the server
  // listens.
  await new Promise<void>((resolve) => void server.listen(0, "127.0.0.1", resolve));
  web = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  [display, built] = await Promise.all([openDisplay(), buildApp()]);
  app = await startApp(built, display);
  await app.reported("shown");
  page = await app.page();
});
afterAll(async () => {
  // The app and the display are missing when the setup failed halfway, hence the question marks.
  await app?.stop();
  display?.stop();
  server.close();
  rmSync(built, { recursive: true });
});

/**
 * Only for the type checker: the name is looked up where the code runs, in the page. `typeof api`
 * gives "undefined" there instead of throwing when no such global exists.
 */
declare const api: unknown;

describe("a page's requests", () => {
  test("reach the app's own files and nothing else", async () => {
    // A page without a policy of its own: the shell alone has to refuse.
    const free = new URL("free.html", page.url());
    // Lands beside the app's page in the built folder, so it counts as one of the app's own files
    // and goes away with that folder.
    writeFileSync(free, "<!doctype html><body>Free");
    const home = page.url();
    await page.goto(free.href);
    // Only the first is the app's own. The others are a file outside its folder, the local server,
    // a public address, and the local server again by WebSocket.
    const urls = [
      new URL("page.js", home).href,
      "file:///etc/hostname",
      web,
      "https://example.com/",
      web.replace("http:", "ws:"),
    ];
    // The function is sent to the page as text, so its helpers are defined inside and the
    // addresses come as an argument. Each outcome becomes a word, which keeps one refusal from
    // rejecting the whole `Promise.all` and keeps the answers in the order of the list.
    const answers = await page.evaluate((list) => {
      const connect = (url: string) =>
        new Promise((resolve, reject) => {
          Object.assign(new WebSocket(url), { onopen: resolve, onerror: reject });
        });
      const ask = (url: string) => (url.startsWith("ws:") ? connect(url) : fetch(url));
      return Promise.all(
        list.map((url) =>
          ask(url).then(
            () => "answered",
            () => "refused",
          ),
        ),
      );
    }, urls);
    expect(answers).toEqual(["answered", "refused", "refused", "refused", "refused"]);
    // A fetch to another origin also rejects when the server has answered without the headers that
    // allow it. "refused" alone therefore doesn't prove that nothing was sent, but the server's
    // empty list does.
    expect(requests).toEqual([]);
    // The tests below use the same page and expect the app's own document in it.
    await page.goto(home);
  });
});

describe("a page's reach", () => {
  test("ends before the machine's devices, screen and fonts", async () => {
    const allowed = await page.evaluate(() =>
      (
        document as unknown as { featurePolicy: { allowedFeatures(): string[] } }
      ).featurePolicy.allowedFeatures(),
    );
    // Guards the checks below: an empty list would pass all of them.
    expect(allowed).toContain("fullscreen");
    for (const feature of ["display-capture", "local-fonts", "hid", "usb", "serial", "camera"]) {
      expect(allowed).not.toContain(feature);
    }
  });

  test("ends before the network, also for connections between browsers", async () => {
    // Plays the STUN server. A browser that looks for its public address would send a datagram
    // here.
    const socket = createSocket("udp4");
    let packets = 0;
    socket.on("message", () => {
      packets += 1;
    });
    await new Promise<void>((resolve) => void socket.bind(0, resolve));
    // Takes an IPv4 address that other machines could use, or loopback when there is none. The
    // socket is bound to no particular address, so it hears both.
    const own = Object.values(networkInterfaces())
      .flat()
      .find((address) => address?.family === "IPv4" && !address.internal);
    const url = `stun:${own?.address ?? "127.0.0.1"}:${socket.address().port}`;
    await page.evaluate(async (urls) => {
      const connection = new RTCPeerConnection({ iceServers: [{ urls }] });
      // A connection without media or a channel has nothing to search candidates for, and the test
      // would then prove nothing.
      connection.createDataChannel("any");
      const searched = new Promise<void>((resolve) => {
        // A null candidate marks the end of the search, and only then does the right side run. The
        // handler has to be in place before `setLocalDescription`, which starts the search.
        connection.onicecandidate = ({ candidate }) => candidate ?? resolve();
      });
      await connection.setLocalDescription();
      await searched;
      connection.close();
    }, url);
    socket.close();
    expect(packets).toBe(0);
  });
});

describe("a page that wants to leave", () => {
  test("stays when the app's listener refuses, and the listener gets the address", async () => {
    // The window handler set here also serves the `test.each` below, which waits for its `open`
    // events.
    await app.run(({ BrowserWindow }) => {
      const contents = BrowserWindow.getAllWindows()[0]?.webContents;
      contents?.on("will-navigate", (event) => {
        event.preventDefault();
        process.send?.({ event: `leave ${event.url}` });
      });
      contents?.setWindowOpenHandler(({ url }) => {
        process.send?.({ event: `open ${url}` });
        return { action: "deny" };
      });
    });
    const before = page.url();
    for (const away of [`${web}/away`, "file:///etc/hostname"]) {
      await page.evaluate((url) => location.assign(url), away);
      // The report shows that the attempt was made, so the unchanged address below isn't just that
      // of a page that hasn't tried yet.
      await app.reported(`leave ${away}`);
      expect(page.url()).toBe(before);
      expect(await page.evaluate(() => document.body.textContent)).toContain("Hello");
    }
  });

  test("is sent back from where no request could be refused", async () => {
    const before = page.url();
    // Both documents come from within the browser, without a request to a server or a file.
    for (const leave of [
      () => location.assign("about:blank"),
      () => location.assign(URL.createObjectURL(new Blob(["Away"], { type: "text/html" }))),
    ]) {
      // The wait begins before the page leaves, or a quick return could be missed. The condition
      // skips the load of the document it went to and takes only that of the home page.
      const returned = page.waitForEvent("load", () => page.url() === before);
      await page.evaluate(leave);
      await returned;
      expect(await page.evaluate(() => document.body.textContent)).toContain("Hello");
    }
  });

  // Each row has a name, what the page does, and the address that the app's window handler must
  // report.
  test.each([
    ["window.open", () => void window.open("https://example.com/one"), "https://example.com/one"],
    [
      "a link to a new window",
      () => {
        document.body.insertAdjacentHTML(
          "beforeend",
          "<a target=_blank href=https://example.com/two>",
        );
        (document.querySelector("a:last-child") as HTMLElement).click();
      },
      "https://example.com/two",
    ],
    [
      "a link to another program",
      () => {
        document.body.insertAdjacentHTML("beforeend", "<a href=mailto:ada@example.com>");
        // The link of the row before is no longer a last child once this one stands after it, so
        // the selector finds the new one.
        (document.querySelector("a:last-child") as HTMLElement).click();
      },
      "mailto:ada@example.com",
    ],
    [
      "a form for a new window",
      () => {
        const form = document.body.appendChild(document.createElement("form"));
        Object.assign(form, { action: "https://example.com/three", target: "_blank" });
        form.submit();
      },
      "https://example.com/three",
    ],
  ])("opens no window of the browser's own: %s", async (_how, act, url) => {
    await page.evaluate(act);
    await until(() => app.events.some((event) => event.startsWith(`open ${url}`)));
    // The one page is the app's own, so the browser has opened nothing beside it.
    expect(page.context().pages()).toHaveLength(1);
  });
});

describe("a page of the app's own scheme", () => {
  test("shows in a frame, asks its handler for its files, and can't reach the bridge", async () => {
    await app.run(({ protocol }) => {
      // Answers twice for the frame: "/index.html" gives the document, whose script tag then asks
      // for "/game.js?v=1". Its pathname is "/game.js", so the second request gets the script. The
      // host is written into the script here, while the address and the type of `api` are found
      // out in the frame.
      protocol.handle("qf-game", (request) => {
        const { pathname, host } = new URL(request.url);
        const script = `parent.postMessage([location.href, typeof api, "${host}"], "*")`;
        const [type, body] =
          pathname === "/index.html"
            ? ["text/html", `<script src="game.js?v=1"></script>`]
            : ["text/javascript", script];
        const policy = "default-src 'self' qf-game:; script-src 'self'";
        return new Response(body, {
          headers: { "content-type": type as string, "content-security-policy": policy },
        });
      });
    });
    const message = await page.evaluate(
      () =>
        new Promise((resolve) => {
          // Listens before the frame is added, so its message can't come too early.
          addEventListener("message", (event) => resolve(event.data), { once: true });
          const frame = document.createElement("iframe");
          // Scripts may run, but without `allow-same-origin` the frame has an opaque origin of its
          // own.
          frame.sandbox.add("allow-scripts");
          frame.src = "qf-game://ghost-hunt/index.html";
          document.body.append(frame);
        }),
    );
    expect(message).toEqual([expect.stringContaining("ghost-hunt"), "undefined", "ghost-hunt"]);
  });

  test("is the only thing a frame may go to when the app says so", async () => {
    await app.run(({ BrowserWindow }) => {
      BrowserWindow.getAllWindows()[0]?.webContents.on("will-frame-navigate", (event) => {
        if (!event.url.startsWith("qf-game:")) event.preventDefault();
        process.send?.({ event: `frame ${event.isMainFrame} ${event.url}` });
      });
    });
    await page.evaluate(() => {
      const frame = document.createElement("iframe");
      frame.setAttribute("src", "qf-game://other/index.html");
      document.body.append(frame);
    });
    await app.reported("frame false qf-game://other/index.html");

    // Also of a frame within another, which may run in a process of its own.
    await app.run(({ protocol }) => {
      protocol.handle("qf-game", ({ url }) => {
        const inner = `<iframe sandbox="allow-scripts" src="https://inner.qf-game.invalid/"></iframe>`;
        const headers = { "content-type": "text/html" };
        return new Response(url.includes("outer") ? inner : "Inner", { headers });
      });
    });
    await page.evaluate(() => {
      const frame = document.createElement("iframe");
      frame.sandbox.add("allow-scripts");
      frame.src = "qf-game://outer/";
      document.body.append(frame);
    });
    await app.reported("frame false qf-game://inner/");
    // The event tells only that the frame was about to go there. The text shows that it also
    // arrived.
    await page
      .locator("iframe")
      .last()
      .contentFrame()
      .frameLocator("iframe")
      .getByText("Inner")
      .waitFor();
  });
});

test("the development server's page gets the bridge, and its socket", async () => {
  const origin = web.replace("127.0.0.1", "localhost");
  // Has a new profile of its own, so it runs beside the shared app without touching it.
  const developing = await startApp(built, display, { env: { QUILLFIELD_DEV_SERVER: origin } });
  try {
    const window = await developing.page();
    // The address is read from the app's environment because a function sent as text can't see
    // `origin`.
    await developing.run(({ BrowserWindow }) =>
      BrowserWindow.getAllWindows()[0]?.loadURL(process.env.QUILLFIELD_DEV_SERVER as string),
    );
    await window.getByText("from the web").waitFor();
    expect(await window.evaluate(() => typeof api)).toBe("object");
    // Loading the page has already left entries. Those found from here on come from the page's
    // later doings.
    requests.length = 0;
    await window.evaluate(
      (url) => void new WebSocket(url),
      `${origin.replace("http", "ws")}/changes`,
    );
    // The server notes the upgrade before it cuts the socket, so the attempt alone is enough.
    await until(() => requests.includes("/changes"));
  } finally {
    await developing.stop();
  }
});
