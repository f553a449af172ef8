/*
 * Runs the Windows way of asking for a path on a Unix system. A shell script named powershell
 * comes first on the PATH and records its arguments and its input in files, which the test then
 * reads to see where the file's name went.
 */
import { chmodSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { askWhereToSave } from "./save-dialog";

test.skipIf(process.platform === "win32")(
  "a file's name never becomes part of what Windows runs",
  async () => {
    const folder = mkdtempSync(join(tmpdir(), "shell-dialog-"));
    onTestFinished(() => rmSync(folder, { recursive: true }));
    const program = join(folder, "powershell");
    // Both outputs go to files, so nothing is printed and the answer comes to null.
    writeFileSync(program, `#!/bin/sh\necho "$@" > "${folder}/script"\ncat > "${folder}/input"\n`);
    chmodSync(program, 0o755);
    vi.stubEnv("PATH", `${folder}:${process.env.PATH}`);
    vi.spyOn(process, "platform", "get").mockReturnValue("win32");

    // PowerShell ends a text at these quotes as well.
    const name = "badge’; calc ‘é.png";
    expect(await askWhereToSave("/downloads", name)).toBeNull();
    expect(readFileSync(join(folder, "script"), "utf8")).not.toContain("calc");
    const input = readFileSync(join(folder, "input"), "utf8");
    // Printable ASCII from end to end: the curly quotes and the é must come as JSON escapes, which
    // the parse below turns back.
    expect(input).toMatch(/^[ -~]+$/);
    expect(JSON.parse(input)).toEqual({ folder: "/downloads", name });
  },
);
