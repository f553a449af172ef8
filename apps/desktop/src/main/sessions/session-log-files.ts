import { existsSync, mkdirSync, readdirSync, renameSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";

const SUFFIX = ".json.gz";

export type SessionLogFiles = ReturnType<typeof createSessionLogFiles>;

/** The keystroke logs on this machine, one gzip file a session. */
export function createSessionLogFiles(folder: string) {
  const pathOf = (sessionId: string) => join(folder, `${sessionId}${SUFFIX}`);

  // Most runs from the service have no log here, and every sync asks for each of them.
  let names: Set<string> | null = null;
  const seen = () => {
    names ??= new Set(namesIn(folder));
    return names;
  };

  return {
    pathOf,
    has: (sessionId: string) =>
      seen().has(`${sessionId}${SUFFIX}`) && existsSync(pathOf(sessionId)),
    remove: (sessionId: string) => rmSync(pathOf(sessionId), { force: true }),

    write(sessionId: string, bytes: Uint8Array): void {
      mkdirSync(folder, { recursive: true });
      // Half a log would be replayed and uploaded as a whole one, so it gets its name last. Writes
      // are synchronous: one unfinished name is enough, and a crash leaves no more than that file.
      const unfinished = join(folder, "unfinished");
      writeFileSync(unfinished, bytes);
      renameSync(unfinished, pathOf(sessionId));
      seen().add(`${sessionId}${SUFFIX}`);
    },
  };
}

/** None when the folder isn't there yet or can't be read. */
function namesIn(folder: string): string[] {
  try {
    return readdirSync(folder);
  } catch {
    return [];
  }
}
