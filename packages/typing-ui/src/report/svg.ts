/** Small pieces of SVG markup, in points. The report draws with them what its layout can't. */
export type Attributes = Readonly<Record<string, string | number | undefined>>;

const ESCAPES: Readonly<Record<string, string>> = {
  "&": "&amp;",
  "<": "&lt;",
  ">": "&gt;",
  '"': "&quot;",
};

/**
 * Works in a single pass, so the "&" of an entity just written isn't escaped again: "a<b" becomes
 * "a&lt;b". Single quotes may stay, as element puts its values in double ones.
 */
export const escapeMarkup = (text: string): string =>
  text.replace(/[&<>"]/g, (character) => ESCAPES[character] ?? character);

/**
 * Escapes attribute values but not the children, which must be markup already; plain text has to
 * go through escapeMarkup first, as in label. An undefined attribute is left out, while 0 is
 * written.
 */
export function element(name: string, attributes: Attributes, children = ""): string {
  const written = Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => ` ${key}="${escapeMarkup(String(value))}"`);
  return `<${name}${written.join("")}>${children}</${name}>`;
}

export const rect = (x: number, y: number, width: number, height: number, look: Attributes) =>
  element("rect", { x, y, width, height, ...look });

export const line = (x1: number, y1: number, x2: number, y2: number, look: Attributes) =>
  element("line", { x1, y1, x2, y2, ...look });

/** Text on a baseline. */
export const label = (text: string, x: number, y: number, look: Attributes) =>
  element("text", { x, y, ...look }, escapeMarkup(text));

export const drawing = (width: number, height: number, ...pieces: string[]) => ({
  svg: element(
    "svg",
    { xmlns: "http://www.w3.org/2000/svg", width, height, viewBox: `0 0 ${width} ${height}` },
    pieces.join(""),
  ),
});
