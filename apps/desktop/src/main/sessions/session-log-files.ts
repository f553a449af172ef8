import { existsSync, rmSync } from "node:fs";
import { opendir } from "node:fs/promises";
import { join } from "node:path";
import { UNFINISHED_SUFFIX, writeWholeFile } from "../core/write-whole-file";

const SUFFIX = ".json.gz";

export type SessionLogFiles = ReturnType<typeof createSessionLogFiles>;

/** The keystroke logs on this machine, one gzip file a session. */
export function createSessionLogFiles(folder: string) {
  const pathOf = (sessionId: string) => join(folder, `${sessionId}${SUFFIX}`);

  return {
    pathOf,
    has: (sessionId: string) => existsSync(pathOf(sessionId)),
    remove: (sessionId: string) => rmSync(pathOf(sessionId), { force: true }),
    // Half a log would be replayed and uploaded as a whole one.
    write: (sessionId: string, bytes: Uint8Array) => writeWholeFile(pathOf(sessionId), bytes),

    /**
     * Removes the logs whose run was never filed, since the process died in between, and unfinished
     * ones. Reads the folder bit by bit: it may hold many thousand logs.
     */
    async removeStrays(isFiled: (sessionId: string) => boolean): Promise<void> {
      if (!existsSync(folder)) return;
      for await (const { name } of await opendir(folder, { bufferSize: 256 })) {
        const isStray = name.endsWith(SUFFIX)
          ? !isFiled(name.slice(0, -SUFFIX.length))
          : name.endsWith(UNFINISHED_SUFFIX);
        if (isStray) rmSync(join(folder, name), { force: true });
      }
    },
  };
}
