import { signal } from "@quillfield/design-system";
import type { CompetitionSummary } from "@quillfield/validators/competitions";

export const BLOB_SIZE = 200;
export const BLOB_EDGES = 8;
/** How far out the edges reach at least, in tenths of the radius. */
export const BLOB_GROWTH = 7;
/** Cuts the shape off at its top and at its end, as if it lay half outside its card. */
export const BLOB_VIEWBOX = "0 40 165 165";

export const WEEKLY_HUES = [signal.blue, signal.teal, signal.cyan, signal.emerald] as const;
export const SPECIAL_HUES = [signal.purple, signal.pink, signal.amber, signal.orange] as const;

/** The same for the same id on every machine, and never 0. */
export function blobSeed(id: string): number {
  let hash = 2166136261;
  for (let at = 0; at < id.length; at++) {
    hash = Math.imul(hash ^ id.charCodeAt(at), 16777619);
  }
  return ((hash >>> 0) % 2147483647) + 1;
}

export function blobPalette(id: string, type: CompetitionSummary["type"]): string {
  const hues = type === "weekly" ? WEEKLY_HUES : SPECIAL_HUES;
  return hues[blobSeed(id) % hues.length] ?? hues[0];
}

/** A closed, smooth outline around the centre of the box, each edge at a distance of its own. */
export function blobPath(seed: number): string {
  const centre = BLOB_SIZE / 2;
  const next = randomFrom(seed);
  const edges = Array.from({ length: BLOB_EDGES }, (_, index) => {
    const angle = (2 * Math.PI * index) / BLOB_EDGES;
    const share = BLOB_GROWTH / 10;
    const distance = centre * (share + (1 - share) * next());
    return [centre + distance * Math.cos(angle), centre + distance * Math.sin(angle)] as const;
  });
  // Bent towards each edge, from halfway before it to halfway after it.
  const curves = edges.map(([x, y], index) => {
    const [nextX, nextY] = edges[(index + 1) % BLOB_EDGES] ?? [x, y];
    return `${point(x, y)} ${point((x + nextX) / 2, (y + nextY) / 2)}`;
  });
  const start = curves.at(-1)?.split(" ")[1];
  return `M${start}${curves.map((curve) => `Q${curve}`).join("")}Z`;
}

const point = (x: number, y: number) => `${x.toFixed(1)},${y.toFixed(1)}`;

/** Numbers from 0 to 1 that follow from the seed (xorshift, which needs one other than 0). */
function randomFrom(seed: number): () => number {
  let state = seed;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    return (state >>> 0) / 2 ** 32;
  };
}
