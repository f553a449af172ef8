const UNITS = ["B", "KB", "MB"] as const;

/** "312 KB": whole numbers, with one decimal from a megabyte on. */
export function formatBytes(bytes: number): string {
  const power = Math.min(UNITS.length - 1, Math.floor(Math.log10(Math.max(1, bytes)) / 3));
  return `${(bytes / 1000 ** power).toFixed(power === 2 ? 1 : 0)} ${UNITS[power]}`;
}
