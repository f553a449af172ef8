import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdirSync, mkdtempSync, rmSync, statSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createInterface } from "node:readline";
import { expect, onTestFinished, test } from "vitest";

const program = `
  const { takeInstanceLock } = await import(${JSON.stringify(import.meta.resolve("./instance-lock.ts"))});
  const [folder, name] = process.argv.slice(1);
  const has = takeInstanceLock(folder, name, ({ data }) => console.log(data));
  console.log(has ? "first" : "second");
  if (has) setInterval(() => {}, 1_000);
`;

function start(folder: string, name: string) {
  const child = spawn(process.execPath, ["--input-type=module", "-e", program, folder, name], {
    stdio: ["ignore", "pipe", "inherit"],
  });
  onTestFinished(() => void child.kill("SIGKILL"));
  const lines: string[] = [];
  const reader = createInterface({ input: child.stdout }).on("line", (line) => lines.push(line));
  return { child, lines, spoke: once(reader, "line") };
}

test("one of many starts in the same instant gets the folder, and hears of the others", async () => {
  const root = mkdtempSync(join(tmpdir(), "shell-lock-"));
  onTestFinished(() => rmSync(root, { recursive: true }));
  // Longer than the address of a socket may be, and open to others.
  const folder = join(root, "a".repeat(100));
  mkdirSync(folder, { mode: 0o755 });
  // Damaged: what is in the file of the lock mustn't matter.
  writeFileSync(join(folder, "instance.lock"), "garbage ".repeat(1_000));

  const crashed = start(folder, "crashed");
  await crashed.spoke;
  expect(crashed.lines).toEqual(["first"]);
  if (process.platform !== "win32") expect(statSync(folder).mode & 0o777).toBe(0o700);
  crashed.child.kill("SIGKILL");
  await once(crashed.child, "exit");

  const names = ["one", "two", "three", "four", "five", "six"];
  const starts = names.map((name) => start(folder, name));
  await Promise.all(starts.map(({ spoke }) => spoke));
  const winners = names.filter((_name, index) => starts[index]?.lines[0] === "first");
  expect(winners).toHaveLength(1);
  const heard = () => starts[names.indexOf(winners[0] ?? "")]?.lines.slice(1).toSorted();
  await expect.poll(heard).toEqual(names.filter((name) => name !== winners[0]).toSorted());
});
