import { afterEach } from "vitest";
import { runningApps } from "./running-apps";

// A failure that comes once in a hundred runs says here what the user would have seen.
afterEach(async ({ task }) => {
  if (task.result?.state !== "fail") return;
  for (const { page, output } of runningApps) {
    const text = page.locator("body").innerText({ timeout: 5_000 });
    const shown = await text.catch((error: Error) => error.message);
    console.error(`${task.name}\nat ${page.url()}:\n${shown}\n\nThe app wrote:\n${output()}`);
  }
});
