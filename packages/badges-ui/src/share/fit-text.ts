type TextMeasure = Pick<CanvasRenderingContext2D, "font" | "measureText">;

const SMALLEST = 24;

/** Finds the largest size that fits, and leaves the context with that font. */
export function fitText(
  context: TextMeasure,
  text: string,
  fontAt: (size: number) => string,
  startingSize: number,
  maxWidth: number,
): number {
  let size = startingSize;
  context.font = fontAt(size);
  while (size > SMALLEST && context.measureText(text).width > maxWidth) {
    size -= 2;
    context.font = fontAt(size);
  }
  return size;
}

/** Breaks the text between words; what is over the last line is left out. */
export function wrap(
  context: TextMeasure,
  text: string,
  maxWidth: number,
  maxLines: number,
): string[] {
  const lines: string[] = [];
  let line = "";
  for (const word of text.split(/\s+/)) {
    const joined = line ? `${line} ${word}` : word;
    if (line && context.measureText(joined).width > maxWidth) {
      lines.push(line);
      line = word;
    } else {
      line = joined;
    }
  }
  if (line) lines.push(line);
  if (lines.length <= maxLines) return lines;
  return lines.slice(0, maxLines).with(-1, `${lines[maxLines - 1]}…`);
}
