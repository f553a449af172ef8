/** A colour of six hexadecimal digits, mixed with white: all of it at a share of 1. */
export function mixWhite(color: string, share: number): string {
  const digits = color.replace("#", "");
  const channels = [0, 2, 4].map((at) => {
    const channel = Number.parseInt(digits.slice(at, at + 2), 16);
    return Math.round(channel * share + 255 * (1 - share))
      .toString(16)
      .padStart(2, "0");
  });
  return `#${channels.join("").toUpperCase()}`;
}
