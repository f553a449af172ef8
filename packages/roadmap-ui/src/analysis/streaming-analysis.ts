export interface JsonStringField {
  /** As far as it has come. */
  value: string;
  complete: boolean;
}

const ESCAPES: Readonly<Record<string, string>> = { n: "\n", t: "\t", r: "\r", b: "\b", f: "\f" };

/** Reads a string out of a JSON text that is still being written. */
export function readJsonStringField(text: string, field: string): JsonStringField | null {
  const name = JSON.stringify(field);
  const start = text.indexOf(name);
  if (start < 0) return null;
  const opening = /^\s*:\s*"/.exec(text.slice(start + name.length));
  if (!opening) return null;

  let value = "";
  let at = start + name.length + opening[0].length;
  while (at < text.length) {
    const character = text.charAt(at);
    if (character === '"') return { value, complete: true };
    if (character !== "\\") {
      value += character;
      at += 1;
      continue;
    }
    const escaped = text.charAt(at + 1);
    const isCode = escaped === "u";
    // Cut off in the middle of the escape.
    if (escaped === "" || (isCode && at + 6 > text.length)) break;
    if (isCode) {
      const digits = text.slice(at + 2, at + 6);
      if (/^[\da-f]{4}$/i.test(digits)) value += String.fromCharCode(Number.parseInt(digits, 16));
    } else {
      value += ESCAPES[escaped] ?? escaped;
    }
    at += isCode ? 6 : 2;
  }
  return { value, complete: false };
}

/** The coach's words so far; null for those that haven't begun. */
export function streamingAnalysis(text: string) {
  const read = (field: string) => readJsonStringField(text, field)?.value || null;
  return {
    headline: read("headline"),
    summary: read("summary"),
    coachingTip: read("coachingTip"),
  };
}
