/** Windows would write "a:b.pdf" into a hidden part of the file "a", and "nul.pdf" nowhere. */
const WINDOWS_UNUSABLE = /[<>:"|?*]|^(con|prn|aux|nul|com\d|lpt\d)(\.|$)/i;

/** The name without any folders; throws when no file can have what is left. */
export function bareFileName(
  fileName: string,
  platform: NodeJS.Platform = process.platform,
): string {
  const name = fileName.slice(Math.max(fileName.lastIndexOf("/"), fileName.lastIndexOf("\\")) + 1);
  const isUsable = platform !== "win32" || !WINDOWS_UNUSABLE.test(name);
  if (["", ".", ".."].includes(name) || !isUsable) {
    throw new Error(`unusable resource file name: ${fileName}`);
  }
  return name;
}
