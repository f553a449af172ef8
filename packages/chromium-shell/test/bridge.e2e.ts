/*
 * Drives the test app from both sides: page.evaluate runs code in its page, app.run in its main
 * process. The tests share one display, one build and one running app, set up once and in that
 * order of need, so what a test changes in the page is still there for the next.
 */
import { rmSync } from "node:fs";
import type { Page } from "playwright-core";
import { afterAll, beforeAll, describe, expect, test } from "vitest";
import { openDisplay, type TestDisplay } from "../src/testing";
import { buildApp, startApp, type TestApp, until } from "./start-app";

let display: TestDisplay;
let built: string;
let app: TestApp;
let page: Page;

beforeAll(async () => {
  // The display and the build don't depend on each other, but the app needs both.
  [display, built] = await Promise.all([openDisplay(), buildApp()]);
  app = await startApp(built, display);
  await app.reported("shown");
  page = await app.page();
});
afterAll(async () => {
  // Set-up may have failed before these were assigned, hence the optional calls.
  await app?.stop();
  display?.stop();
  rmSync(built, { recursive: true });
});

/**
 * The page's global, declared for the functions below that are evaluated there; in the test's own
 * process it doesn't exist.
 */
declare const api: {
  platform: { os: string; version: string };
  echo(...values: unknown[]): Promise<{ url: string; values: unknown[] }>;
  fail(): Promise<never>;
  onPush(callback: (...values: unknown[]) => void): () => void;
};

describe("the bridge", () => {
  test("is there before the page's first script, and can't be changed", async () => {
    expect(await page.evaluate(() => document.body.dataset.api)).toBe("object");
    expect(
      await page.evaluate(() => [Object.isFrozen(api), Object.isFrozen(api.platform)]),
    ).toEqual([true, true]);
  });

  test("carries a call with all its values and tells which page made it", async () => {
    const answer = await page.evaluate(async () => {
      const { url, values } = await api.echo({ a: undefined }, new Uint8Array([1, 255]), null);
      const [record, bytes] = values as [object, Uint8Array];
      // Examined inside the page and returned as plain data, so that the way evaluate carries
      // results has no part in the outcome.
      return {
        url,
        keys: Object.keys(record),
        bytes: [...bytes],
        real: bytes instanceof Uint8Array,
      };
    });
    expect(answer).toEqual({
      url: expect.stringMatching(/^file:.*page\.html#start$/),
      keys: ["a"],
      bytes: [1, 255],
      real: true,
    });
  });

  test("survives whatever a page sends", async () => {
    const answer = await page.evaluate(async () => {
      // The object holds a function, which can't be sent. The async wrapper around the call makes
      // a synchronous throw count as a refusal as well.
      const odd = { word: "a", toJSON: () => ({ $shell: "no such type" }) };
      const refused = await (async () => api.echo(odd))().catch(() => "refused");
      // A page can send this event itself, with a text that is no URL. The echo that follows shows
      // that calls are still answered.
      dispatchEvent(new CustomEvent("shell-open", { detail: "no address" }));
      // Parsed from text because in an object literal "__proto__" would set the prototype instead
      // of making a key.
      const { values } = await api.echo(JSON.parse('{"__proto__":{"errors":3}}'));
      return [refused, JSON.stringify(values)];
    });
    expect(answer).toEqual(["refused", '[{"__proto__":{"errors":3}}]']);
  });

  test("fails a call with the handler's message", async () => {
    expect(await page.evaluate(() => api.fail().catch((error) => String(error)))).toContain(
      "no such luck",
    );
  });

  test("hands pushes to a listener until it is removed", async () => {
    await page.evaluate(() => {
      const got: unknown[] = [];
      const remove = api.onPush((...values) => {
        got.push(values);
        // Removes the listener from within its own call, at the second push; the third must find
        // nobody.
        if (got.length === 2) remove();
      });
      Object.assign(globalThis, { got });
    });
    await app.run(({ BrowserWindow }) => {
      const contents = BrowserWindow.getAllWindows()[0]?.webContents;
      for (const value of [1, 2, 3]) contents?.send("push", value, new Uint8Array([value]));
    });
    // The pushes were sent before this call, so once its answer is here they have been delivered.
    await page.evaluate(() => api.echo());
    // Given as text because `got` is a global that the types don't know. For the value 2 the pair
    // is [2, 1]: the number and the length of its byte array.
    expect(await page.evaluate("got.map(([value, bytes]) => [value, bytes.length])")).toEqual([
      [1, 1],
      [2, 1],
    ]);
  });

  test("answers a call in about a millisecond", async () => {
    const medianTime = () =>
      page.evaluate(async () => {
        const list: number[] = [];
        for (let call = 0; call < 200; call++) {
          const start = performance.now();
          await api.echo(call);
          list.push(performance.now() - start);
        }
        // Number 100 of 200 sorted times is the median, which a few slow calls don't shift.
        return list.sort((a, b) => a - b)[100] ?? 0;
      });
    // Other programs may hold up many rounds, but not what is slow by itself all of them.
    await until(async () => (await medianTime()) < 10);
  });
});

describe("the page's window", () => {
  test("keeps the title that the app gave it", async () => {
    await page.evaluate(() => {
      document.title = "Another title";
    });
    // The app cancels title changes, so the page's own title is expected to return to that of the
    // window. This takes a moment, hence the wait.
    await until(() => page.evaluate(() => document.title === "Fixed title"));
  });

  test("puts text on the clipboard", async () => {
    // The curly quotes check that more than ASCII gets through.
    await app.run(({ clipboard }) => clipboard.writeText("a “copied” text"));
    await page.evaluate(() => {
      const field = document.body.appendChild(document.createElement("textarea"));
      // The paste goes to whatever has the focus, so the field needs it first.
      field.focus();
    });
    await page.keyboard.press("Control+V");
    // Pasting isn't finished when the key press returns, so wait for some text before comparing
    // it.
    await until(() => page.evaluate(() => document.querySelector("textarea")?.value !== ""));
    expect(await page.evaluate(() => document.querySelector("textarea")?.value)).toBe(
      "a “copied” text",
    );
  });
});
