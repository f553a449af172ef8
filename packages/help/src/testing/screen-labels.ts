import { globSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { parseSync } from "vite";

const root = join(import.meta.dirname, "../../../..");

/**
 * Whatever draws screens, and the engine's names of the layouts. The help's own texts, the course's
 * and the badges' prove nothing.
 */
const SOURCES = "{packages/*,apps/desktop}/src/**/*.{ts,tsx}";
const NO_SCREENS =
  /\.test\.|\/(?:testing|gallery|main|bridge|course|theory|texts)\/|^packages\/(?:help|db|engine(?!\/src\/layout-rows)|validators|analytics|chromium-shell)\//;

/** Attributes and properties whose strings the app reads, not its user. */
const TECHNICAL =
  /^(?:id|key|kind|type|value|mode|icon|mark|variant|size|role|status|screen|field|prefKey|className|data-.*)$/;

interface Node {
  type: string;
  [part: string]: unknown;
}

const isNode = (part: unknown): part is Node =>
  typeof part === "object" && part !== null && "type" in part;

/** Every text that a piece of source gives its screen to show, as far as it stands there whole. */
function* textsIn(part: unknown): Generator<string> {
  if (Array.isArray(part)) for (const entry of part) yield* textsIn(entry);
  if (!isNode(part)) return;
  const { type } = part;
  if (type === "JSXText") yield String(part.value);
  else if (type === "Literal") {
    // A single word without capitals is mostly an id: as a label, it has to stand as one.
    if (/[A-Z]|\w \w/.test(String(part.value))) yield String(part.value);
  } else if (type === "JSXAttribute" || type === "Property") {
    const { name, value } = (type === "Property" ? part.key : part.name) as Node;
    if (name === "label" && isNode(part.value)) yield String(part.value.value);
    if (!TECHNICAL.test(String(name ?? value))) yield* textsIn(part.value);
  } else if (type === "CallExpression") {
    const given = part.arguments as Node[];
    yield* textsIn(given.filter((argument) => argument.type !== "Literal"));
  } else if (type === "SwitchCase") {
    yield* textsIn(part.consequent);
  } else if (
    !/^(?:Import|Binary)/.test(type) &&
    (!type.startsWith("TS") || type.endsWith("Expression"))
  ) {
    for (const child of Object.values(part)) yield* textsIn(child);
  }
}

/** A label without the sign that stands before it, such as an arrow. */
export const plainLabel = (text: string): string =>
  text.replace(/\s+/g, " ").replace(/^[^\p{L}\p{N}]+|\s+$/gu, "");

/** The names of all screens, controls and settings, as the app shows them. */
export function readScreenLabels(): ReadonlySet<string> {
  const files = globSync(SOURCES, { cwd: root }).filter((file) => !NO_SCREENS.test(file));
  const texts = files.flatMap((file) => [
    ...textsIn(parseSync(file, readFileSync(join(root, file), "utf8")).program),
  ]);
  return new Set(texts.map(plainLabel));
}
