import { existsSync, mkdirSync, readdirSync, renameSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";

const SUFFIX = ".json.gz";

export type SessionLogFiles = ReturnType<typeof createSessionLogFiles>;

/** The keystroke logs on this machine, one gzip file a session. */
export function createSessionLogFiles(folder: string) {
  const pathOf = (sessionId: string) => join(folder, `${sessionId}${SUFFIX}`);

  return {
    pathOf,
    has: (sessionId: string) => existsSync(pathOf(sessionId)),
    remove: (sessionId: string) => rmSync(pathOf(sessionId), { force: true }),

    write(sessionId: string, bytes: Uint8Array): void {
      mkdirSync(folder, { recursive: true });
      // Half a log would be replayed and uploaded as a whole one, so it gets its name last. Writes
      // are synchronous: one unfinished name is enough, and a crash leaves no more than that file.
      const unfinished = join(folder, "unfinished");
      writeFileSync(unfinished, bytes);
      renameSync(unfinished, pathOf(sessionId));
    },

    sessionIds(): Set<string> {
      if (!existsSync(folder)) return new Set();
      const logs = readdirSync(folder).filter((name) => name.endsWith(SUFFIX));
      return new Set(logs.map((name) => name.slice(0, -SUFFIX.length)));
    },
  };
}
