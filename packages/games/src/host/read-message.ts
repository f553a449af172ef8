import { GameToHost } from "@quillfield/validators/game-messages";

/** Several times the values and characters of a run that takes hours. */
const MAX_WEIGHT = 2_000_000;

/** A game's message; null for one that no game sends which keeps to the protocol. */
export function readMessage(data: unknown): GameToHost | null {
  // Checking or filing such a message would keep the window from doing anything else.
  if (isTooHeavy(data)) {
    console.warn("[games] dropped a message that is too long");
    return null;
  }
  return GameToHost.safeParse(data).data ?? null;
}

function isTooHeavy(data: unknown): boolean {
  const toWeigh = [data];
  let weight = 0;
  while (toWeigh.length > 0) {
    const value = toWeigh.pop();
    weight += typeof value === "string" ? value.length : 1;
    if (weight > MAX_WEIGHT || ArrayBuffer.isView(value)) return true;
    if (typeof value !== "object" || value === null) continue;
    if (Array.isArray(value) && value.length > MAX_WEIGHT) return true;
    for (const inner of Object.values(value)) toWeigh.push(inner);
  }
  return false;
}
