const REASONS: readonly [codes: RegExp, reason: string][] = [
  [
    /^(EACCES|EPERM|EROFS|EEXIST|ENOTDIR|EISDIR|SQLITE_READONLY|SQLITE_CANTOPEN|SQLITE_PERM)/,
    "It can't write to the folder where it keeps your data",
  ],
  [/^(ENOSPC|EDQUOT|SQLITE_FULL)/, "The disk is full, on which it keeps your data"],
  [
    /^(SQLITE_BUSY|SQLITE_LOCKED)/,
    "Another program has locked the folder where it keeps your data",
  ],
];

/** What stopped the app, for its user. */
export function explainFailure(error: unknown, folder: string): string {
  const { code = "", message = String(error) } = error as NodeJS.ErrnoException;
  const reason = REASONS.find(([codes]) => codes.test(code))?.[1];
  return `Quillfield has to close. ${reason ? `${reason}: ${folder}` : message}`;
}
