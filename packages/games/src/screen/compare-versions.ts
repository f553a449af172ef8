/** Orders dotted versions: 1 when the first is newer, -1 when it is older. */
export function compareVersions(one: string, other: string): -1 | 0 | 1 {
  const [first, second] = [one.split("."), other.split(".")];
  for (let index = 0; index < Math.max(first.length, second.length); index += 1) {
    const [a = "0", b = "0"] = [first[index], second[index]];
    const areNumbers = Number.isFinite(Number(a)) && Number.isFinite(Number(b));
    const [left, right] = areNumbers ? [Number(a), Number(b)] : [a, b];
    if (left !== right) return left < right ? -1 : 1;
  }
  return 0;
}
