/*
 * Damages the app's files while it is stopped and checks what the user is told and what is still
 * there after the next start. The first test spoils the small files, then one page inside the
 * database, with runs typed before and after. The second puts a plain file where the data folder
 * belongs, so that the app can't start at all.
 */
import { readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import SQLite from "better-sqlite3";
import type { Page } from "playwright-core";
import { expect, onTestFinished, test } from "vitest";
import { signIn } from "./sign-in";
import { type Machine, startMachine } from "./start-machine";
import { ada, startTypist, typeRun } from "./typist";

const openReplays = (page: Page) => page.getByRole("button", { name: "Replays" }).click();

/** Overwrites files with what nobody can read. */
function damage({ userData }: Machine, names: readonly string[]) {
  for (const name of names) writeFileSync(join(userData, name), "garbage ".repeat(1_000));
}

/** Starts the app and answers its page once the user has been told of each of the files. */
async function startAndRead(machine: Machine, files: readonly string[]) {
  const app = await machine.startApp();
  const notice = app.page.getByRole("dialog", { name: "Some of your data was damaged" });
  for (const file of files) await notice.getByText(file).waitFor();
  await notice.getByRole("button", { name: "OK" }).click();
  return app;
}

test("a damaged file costs what it held and nothing else", async () => {
  const typist = await startTypist();
  const { machine } = typist;
  onTestFinished(machine.stop);
  await typeRun(typist.page, "so be it");
  await openReplays(typist.page);
  // The service has to hold this run before the damage begins.
  await typist.page.getByRole("img", { name: "Synced to cloud" }).waitFor();
  await typist.app.stop();

  // Leaves quillfield.db itself alone, as the pattern takes only its -shm companion; the run has
  // to survive this round on the machine.
  damage(
    machine,
    readdirSync(machine.userData).filter((name) => /\.(json|lock|db-shm)$/.test(name)),
  );
  let app = await startAndRead(machine, ["auth-storage.json", "onboarding.json"]);
  // The damaged auth-storage.json has cost the session, so the user signs in again.
  await signIn(machine, app.page, ada);
  await openReplays(app.page);
  const run = (text: string) => app.page.getByRole("cell", { name: text });
  await run("so be it").waitFor();
  await app.stop();

  // In the middle, where no start would look, and with the service away.
  const file = join(machine.userData, "quillfield.db");
  const database = new SQLite(file);
  const root = database.prepare("SELECT rootpage FROM sqlite_master WHERE name = 'typing_session'");
  // SQLite counts pages from 1. With root page 5 and a page size of 4096, this gives 4, and bytes
  // 16384 up to 20480 are overwritten.
  const page = Number(root.pluck().get()) - 1;
  const size = Number(database.pragma("page_size", { simple: true }));
  // Closed before the file is read, so that no open connection works on it while its bytes are
  // replaced.
  database.close();
  const bytes = readFileSync(file);
  writeFileSync(file, bytes.fill("garbage ", page * size, (page + 1) * size));
  await machine.stopService();
  app = await startAndRead(machine, [join("damaged", "2"), "quillfield.db"]);
  await typeRun(app.page, "and so it was");
  await machine.startService();
  await app.stop();
  app = await machine.startApp();
  await openReplays(app.page);
  await run("so be it").waitFor();
  await run("and so it was").waitFor();
  // The damage was told at the start before; a later start has to be quiet about it.
  expect(await app.page.getByRole("dialog").count()).toBe(0);
});

test("says in a dialog why it can't start", async () => {
  const machine = await startMachine();
  onTestFinished(machine.stop);
  // A file in place of the folder leaves the app nowhere to write.
  rmSync(machine.userData, { recursive: true });
  writeFileSync(machine.userData, "no folder");
  expect(await machine.openLink("quillfield-local://roadmap")).toBe(1);
  expect(machine.systemDialogs()).toContain(
    `it can't write to ${machine.userData}, where it keeps your data.`,
  );
});
