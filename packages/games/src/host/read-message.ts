import { GameToHost, MAX_MESSAGE_VALUES } from "@quillfield/validators/game-messages";
import { TelemetryEvent } from "@quillfield/validators/games";

/** A run that takes hours has fewer characters. */
const MAX_CHARACTERS = 2_000_000;
/** No record of the protocol has nearly as many fields. */
const MAX_FIELDS = 10_000;
const MAX_NAME = 1_000;

/** A game's message; null for one that no game sends which keeps to the protocol. */
export function readMessage(data: unknown): GameToHost | null {
  // Checking or filing such a message would keep the window from doing anything else.
  if (isTooHeavy(data)) {
    console.warn("[games] dropped a message that is too long");
    return null;
  }
  return hasFaultyEvent(data) ? null : (GameToHost.safeParse(data).data ?? null);
}

function isTooHeavy(data: unknown): boolean {
  const toWeigh = [data];
  let [values, characters] = [1, 0];
  while (toWeigh.length > 0) {
    const value = toWeigh.pop();
    if (typeof value === "string") characters += value.length;
    if (characters > MAX_CHARACTERS || ArrayBuffer.isView(value)) return true;
    if (typeof value !== "object" || value === null) continue;
    // By its length alone: a long list is never walked through.
    if (Array.isArray(value) && values + value.length > MAX_MESSAGE_VALUES) return true;
    const inner = Object.values(value);
    values += inner.length;
    if (values > MAX_MESSAGE_VALUES || (!Array.isArray(value) && hasFaultyFields(value)))
      return true;
    for (const each of inner) toWeigh.push(each);
  }
  return false;
}

function hasFaultyFields(value: object): boolean {
  const names = Object.keys(value);
  return names.length > MAX_FIELDS || names.some(({ length }) => length > MAX_NAME);
}

/** The first one settles it: a full check takes seconds to tell the faults of a long list. */
function hasFaultyEvent(data: unknown): boolean {
  const { payload } = (data ?? {}) as { payload?: { telemetry?: { events?: unknown } } };
  const events = payload?.telemetry?.events;
  return Array.isArray(events) && !events.every((event) => TelemetryEvent.safeParse(event).success);
}
