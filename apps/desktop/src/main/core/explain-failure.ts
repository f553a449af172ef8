/**
 * Turns an error's code into a sentence for the user: the first pattern that matches supplies the
 * reason, and without a match the error's own message is used.
 */
const REASONS: readonly [codes: RegExp, reason: (folder: string) => string][] = [
  [
    /^(EACCES|EPERM|EROFS|EEXIST|ENOTDIR|EISDIR|SQLITE_READONLY|SQLITE_CANTOPEN|SQLITE_PERM)/,
    (folder) => `it can't write to ${folder}, where it keeps your data.`,
  ],
  [
    /^(ENOSPC|EDQUOT|SQLITE_FULL)/,
    (folder) => `the disk is full, and it keeps your data in ${folder}.`,
  ],
  [
    /^(SQLITE_BUSY|SQLITE_LOCKED)/,
    (folder) => `another program has locked ${folder}, where it keeps your data.`,
  ],
];

/** What stopped the app, in a sentence for its user. */
export function explainFailure(error: unknown, folder: string): string {
  const { code = "", message = String(error) } = error as NodeJS.ErrnoException;
  // The patterns are anchored only at the start, so extended codes fall under their base:
  // `SQLITE_BUSY_SNAPSHOT` matches `SQLITE_BUSY`.
  const reason = REASONS.find(([codes]) => codes.test(code))?.[1];
  return `Quillfield has to close: ${reason?.(folder) ?? message}`;
}
