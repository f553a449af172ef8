import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { join } from "node:path";

/** The keystroke logs that were uploaded, one gzip file a run. */
export function createSessionLogs(dataFolder: string) {
  const folder = join(dataFolder, "logs");
  const pathOf = (sessionId: string) => join(folder, `${sessionId}.gz`);
  return {
    has: (sessionId: string) => existsSync(pathOf(sessionId)),
    read: (sessionId: string) =>
      existsSync(pathOf(sessionId)) ? readFileSync(pathOf(sessionId)) : null,
    write(sessionId: string, bytes: Uint8Array): void {
      mkdirSync(folder, { recursive: true });
      // A log that a crash cut short must not stand in for a whole one.
      const unfinished = join(folder, "unfinished");
      writeFileSync(unfinished, bytes);
      renameSync(unfinished, pathOf(sessionId));
    },
  };
}
