const ESCAPES: Record<string, string> = {
  "&": "&amp;",
  "<": "&lt;",
  ">": "&gt;",
  '"': "&quot;",
  "'": "&#39;",
};

class Markup {
  constructor(readonly text: string) {}
}

export type { Markup };

const toMarkup = (value: unknown): string => {
  if (value instanceof Markup) return value.text;
  if (Array.isArray(value)) return value.map(toMarkup).join("");
  if (value === null || value === undefined || value === false) return "";
  return String(value).replace(/[&<>"']/g, (character) => ESCAPES[character] ?? "");
};

/** Builds markup; every value that isn't markup itself is escaped. */
export function html(parts: TemplateStringsArray, ...values: unknown[]): Markup {
  return new Markup(
    parts
      .map((part, index) => part + (index < values.length ? toMarkup(values[index]) : ""))
      .join(""),
  );
}

/** For the service's own scripts and styles. Never give it anything that came from outside. */
export function trusted(text: string) {
  return new Markup(text);
}
