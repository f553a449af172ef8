/*
 * Walks the gallery page through each theme in its first two appearance choices and checks what is
 * shown. The first combination goes through expectAccessible, the later ones through
 * expectContrast alone.
 */
import { join } from "node:path";
import { test } from "vitest";
import { startPageServer } from "../../../scripts/page-server.ts";
import { root } from "../../../scripts/root.ts";
import { expectAccessible, expectContrast } from "./accessibility";
import { openBrowser } from "./open-browser";

test("every part of the design system is readable in every theme and both modes", async ({
  onTestFinished,
}) => {
  const server = await startPageServer({ outFolder: join(root, "dist"), environment: "local" });
  onTestFinished(() => server.close());
  const { page, close } = await openBrowser({ reducedMotion: "reduce" });
  onTestFinished(close);
  await page.goto(`${server.url}#gallery`);

  const choices = (group: string) =>
    page.getByRole("radiogroup", { name: group }).getByRole("radio").all();
  // all() doesn't wait for elements to appear. Without this wait the loop could run over an empty
  // list, and the test would pass having checked nothing.
  await page.getByRole("radiogroup", { name: "Theme" }).waitFor();
  let isFirst = true;
  for (const theme of await choices("Theme")) {
    await theme.click();
    for (const mode of (await choices("Appearance")).slice(0, 2)) {
      await mode.click();
      const check = isFirst ? expectAccessible : expectContrast;
      isFirst = false;
      await check(page, `${await theme.textContent()} ${await mode.textContent()}`);
    }
  }
});
