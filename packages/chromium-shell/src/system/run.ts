import { execFile, spawn } from "node:child_process";

/** Runs a program to its end and answers what it wrote; rejects when it fails or isn't there. */
export function run(program: string, args: string[], input?: string): Promise<string> {
  return new Promise((resolve, reject) => {
    const child = execFile(program, args, { windowsHide: true }, (error, output) =>
      error ? reject(error) : resolve(output),
    );
    child.stdin?.on("error", () => {});
    child.stdin?.end(input);
  });
}

/** Runs a PowerShell script, which finds its input in `$content`. */
export function runPowerShell(script: string, content: unknown): Promise<string> {
  const { args, input } = powerShellCall(script, content);
  return run("powershell", args, input);
}

/** Names and texts go to a script as input, never into the script itself. */
export function powerShellCall(script: string, content: unknown) {
  // Windows reads and writes in a code page of its own, where letters of other languages get lost.
  const input = JSON.stringify(content).replace(
    /[^ -~]/g,
    (unit) => `\\u${unit.charCodeAt(0).toString(16).padStart(4, "0")}`,
  );
  const prepare = `[Console]::OutputEncoding = [Text.Encoding]::UTF8
    $content = [Console]::In.ReadToEnd() | ConvertFrom-Json
    `;
  return { args: ["-NoProfile", "-STA", "-Command", prepare + script], input };
}

const STARTED_AFTER_MS = 2_000;

/**
 * Starts a program that may stay open for long, such as a browser, and leaves it to itself. Rejects
 * when it ends at once with a failure.
 */
export function launch(program: string, args: string[]): Promise<void> {
  return new Promise((resolve, reject) => {
    const child = spawn(program, args, { stdio: "ignore", detached: true, windowsHide: true });
    child.unref();
    const started = setTimeout(resolve, STARTED_AFTER_MS);
    started.unref();
    child.once("error", reject);
    child.once("exit", (code) => {
      clearTimeout(started);
      if (code === 0) resolve();
      else reject(new Error(`${program} ended with code ${code}`));
    });
  });
}
