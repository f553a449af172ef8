import { readFileSync, renameSync, writeFileSync } from "node:fs";

/** Puts the clock of this process, or of the page that evaluates it, so far ahead. */
export function shiftDate(readOffsetMs: (() => number) | number): void {
  const read = typeof readOffsetMs === "number" ? () => readOffsetMs : readOffsetMs;
  const holder = globalThis as { realDate?: DateConstructor };
  holder.realDate ??= Date;
  const RealDate = holder.realDate;
  const now = () => RealDate.now() + read();
  globalThis.Date = new Proxy(RealDate, {
    construct: (target, values, newTarget) =>
      Reflect.construct(target, values.length > 0 ? values : [now()], newTarget),
    apply: () => new RealDate(now()).toString(),
    get: (target, key) => (key === "now" ? now : Reflect.get(target, key)),
  });
}

/** The file with the milliseconds to add: another process moves the clock while this one runs. */
export const OFFSET_FILE = "QUILLFIELD_TEST_CLOCK";

export function writeOffset(file: string, offsetMs: number) {
  // In one step: whoever read an empty file would be back in the present for a moment.
  writeFileSync(`${file}.next`, `${offsetMs}`);
  renameSync(`${file}.next`, file);
}

// A process that is started with this module follows the file.
const file = process.env[OFFSET_FILE];
if (file) shiftDate(() => Number(readFileSync(file, "utf8")));
