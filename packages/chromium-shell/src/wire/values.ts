/** Marks what JSON can't carry; a plain object that has this key itself is marked as well. */
const MARK = "$shell";

interface Marked {
  [MARK]: string;
  value?: unknown;
}

/**
 * Describes base64 methods that the browser's byte arrays have, for the case where there is no
 * Buffer.
 */
interface Base64Bytes extends Uint8Array {
  toBase64(): string;
}
interface Base64Constructor extends Uint8ArrayConstructor {
  fromBase64(text: string): Uint8Array;
}

const inNode = typeof Buffer !== "undefined";
/**
 * Offset and length matter: a view may cover a part of a larger buffer, and the rest must not be
 * sent along.
 */
const toBase64 = (bytes: Uint8Array) =>
  inNode
    ? Buffer.from(bytes.buffer, bytes.byteOffset, bytes.byteLength).toString("base64")
    : (bytes as Base64Bytes).toBase64();
/**
 * Copied out of the Buffer, which may sit in a pool shared with others: restore hands out the
 * whole `.buffer` of this result.
 */
const fromBase64 = (text: string) =>
  inNode
    ? new Uint8Array(Buffer.from(text, "base64"))
    : (Uint8Array as Base64Constructor).fromBase64(text);

/** Text for a value as it crosses between the main process and a page: JSON, and what it lacks. */
export function encodeValue(value: unknown): string {
  // JSON.stringify goes on into whatever this returns, so contents are marked on the way down. A
  // Map of 1 to a Set of "a" becomes
  // {"$shell":"map","value":[[1,{"$shell":"set","value":["a"]}]]}.
  return JSON.stringify(value, function (this: Record<string, unknown>, key) {
    // The second argument is what a `toJSON` of the value made of it: only the original counts.
    return mark(this[key]);
  });
}

function mark(value: unknown): unknown {
  switch (typeof value) {
    case "string":
    case "boolean":
      return value;
    case "number":
      return Number.isFinite(value) ? value : marked("number", String(value));
    case "undefined":
      return marked("undefined");
    case "bigint":
      return marked("bigint", String(value));
    case "object":
      break;
    default:
      // Functions and symbols end up here. JSON would drop them silently; this makes the whole
      // encoding fail.
      throw new Error("An object could not be cloned.");
  }
  if (value === null) return null;
  if (value instanceof Uint8Array) return marked("bytes", toBase64(value));
  if (value instanceof ArrayBuffer) return marked("buffer", toBase64(new Uint8Array(value)));
  // An invalid date gives NaN, which is then marked as a number itself. Restoring passes that mark
  // to Date as it is, and the date is invalid again.
  if (value instanceof Date) return marked("date", value.getTime());
  if (value instanceof Map) return marked("map", [...value]);
  if (value instanceof Set) return marked("set", [...value]);
  // Nothing but name and message crosses. A RangeError comes back as a plain Error that bears the
  // name "RangeError".
  if (value instanceof Error) return marked("error", [value.name, value.message]);
  if (Object.hasOwn(value, MARK) && !ours.has(value)) {
    // As a list of pairs, the key is mere data and no longer stands where decoding looks for a
    // mark: { $shell: "x" } is sent with the value [["$shell","x"]].
    return marked("object", Object.entries(value));
  }
  return value;
}

const ours = new WeakSet<object>();
function marked(type: string, value?: unknown): Marked {
  const result: Marked = value === undefined ? { [MARK]: type } : { [MARK]: type, value };
  ours.add(result);
  return result;
}

export function decodeValue(text: string): unknown {
  const value: unknown = JSON.parse(text);
  // Without the quoted key there can be no mark, and the walk is spared. Inside a longer string
  // the quotes are escaped and don't match; a string that is exactly the key costs a needless
  // walk, nothing more.
  return text.includes(`"${MARK}"`) ? unmark(value) : value;
}

function unmark(value: unknown): unknown {
  if (typeof value !== "object" || value === null) return value;
  if (Object.hasOwn(value, MARK)) return restore(value as Marked);
  for (const [key, inner] of Object.entries(value)) {
    // Changes the parsed value in place. A reviver for JSON.parse would delete keys whose value
    // turns out undefined; this assignment keeps them. JSON.parse makes "__proto__" an own
    // property, so assigning to it doesn't change the prototype.
    if (typeof inner === "object") (value as Record<string, unknown>)[key] = unmark(inner);
  }
  return value;
}

function restore({ [MARK]: type, value }: Marked): unknown {
  switch (type) {
    case "undefined":
      return undefined;
    case "number":
      return Number(value);
    case "bigint":
      return BigInt(value as string);
    case "bytes":
      return fromBase64(value as string);
    case "buffer":
      return fromBase64(value as string).buffer;
    case "date":
      return new Date(value as number);
    case "map":
      return new Map(unmark(value) as [unknown, unknown][]);
    case "set":
      return new Set(unmark(value) as unknown[]);
    case "error": {
      const [name, message] = value as [string, string];
      return Object.assign(new Error(message), { name });
    }
    case "object":
      // Unmarks each value but not the object as a whole, whose own key would be read as a mark
      // again. Object.fromEntries also keeps "__proto__" an ordinary key.
      return Object.fromEntries((value as [string, unknown][]).map(([k, v]) => [k, unmark(v)]));
    default:
      throw new Error(`Unknown value type "${type}"`);
  }
}
