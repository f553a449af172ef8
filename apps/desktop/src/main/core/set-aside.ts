import { existsSync, mkdirSync, readdirSync, renameSync } from "node:fs";
import { join } from "node:path";
import { toLocalDay } from "@quillfield/validators/sessions";
import { quietly } from "./quietly";
import { uniqueName } from "./unique-name";

const FOLDER = "damaged";

/**
 * Moves what can't be read out of the way, together into one dated folder: it may hold what is
 * nowhere else. Names that aren't there are left out. A failure throws: whoever went on would write
 * over the files.
 */
export function setAside(userData: string, names: readonly string[]): void {
  const folder = uniqueName(join(userData, FOLDER), toLocalDay(new Date()));
  mkdirSync(folder, { recursive: true });
  for (const name of names) {
    if (existsSync(join(userData, name))) renameSync(join(userData, name), join(folder, name));
  }
}

/** The paths of all that was ever set aside and is still there. */
export function listSetAside(userData: string): string[] {
  const parent = join(userData, FOLDER);
  const entriesOf = (folder: string) =>
    (quietly(() => readdirSync(folder)) ?? []).map((name) => join(folder, name));
  return entriesOf(parent).flatMap(entriesOf);
}
