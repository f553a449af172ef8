/*
 * On Windows, starts a second Node process in the lower-cased root folder and expects it to print
 * the root in this process's spelling.
 */
import { execFileSync } from "node:child_process";
import { expect, test } from "vitest";
import { root } from "./root.ts";

test.runIf(process.platform === "win32")("the folder is the same however it was typed", () => {
  const print = "import('./scripts/root.ts').then(({ root }) => process.stdout.write(root))";
  const options = { cwd: root.toLowerCase(), encoding: "utf8", stdio: "pipe" } as const;
  expect(execFileSync(process.execPath, ["-e", print], options)).toBe(root);
});
