import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { chromium, type Page } from "playwright-core";

/** Also for what comes with the next sync, which may be a minute away. */
const LIMIT_MS = 120_000;

/**
 * Connects to the window of an app that was started with QUILLFIELD_REMOTE_DEBUGGING, once its
 * page is loaded.
 */
export async function openPage(userData: string): Promise<Page> {
  const file = join(userData, "chromium", "DevToolsActivePort");
  const end = Date.now() + LIMIT_MS;
  while (Date.now() < end) {
    const port = existsSync(file) && readFileSync(file, "utf8").split("\n")[0];
    // An earlier run may have left its port behind.
    const connection = port && (await connect(port));
    if (connection) {
      const page = connection.contexts()[0]?.pages()[0];
      if (page) {
        page.setDefaultTimeout(LIMIT_MS);
        await page.waitForURL((url) => !url.pathname.endsWith("/chromium/start.html"));
        return page;
      }
      await connection.close();
    }
    await wait(20);
  }
  throw new Error("The app has opened no window");
}

// Without defaults: they would take the downloads away from the app.
const connect = (port: string) =>
  chromium.connectOverCDP(`http://127.0.0.1:${port}`, { noDefaults: true }).catch(() => null);
