import type { Page } from "playwright-core";

export const runningApps = new Set<{ page: Page; output(): string }>();

/**
 * Says what the user would have seen, and what the app wrote, when something failed: that may come
 * once in a hundred runs.
 */
export async function tellOfApps(failure: string): Promise<void> {
  for (const { page, output } of runningApps) {
    const text = page.locator("body").innerText({ timeout: 5_000 });
    const shown = await text.catch((error: Error) => error.message);
    console.error(`${failure}\nat ${page.url()}:\n${shown}\n\nThe app wrote:\n${output()}`);
  }
}
