/** macOS cuts longer ones in the middle of a character. */
const MAC_BODY_MAX_BYTES = 256;
const ELLIPSIS = "…";

/** Cuts a text to so many bytes, between two characters. */
export function trimBody(body: string, limit = MAC_BODY_MAX_BYTES): string {
  if (Buffer.byteLength(body) <= limit) return body;
  const room = limit - Buffer.byteLength(ELLIPSIS);
  let kept = "";
  let bytes = 0;
  for (const char of body) {
    bytes += Buffer.byteLength(char);
    if (bytes > room) break;
    kept += char;
  }
  return kept.trimEnd() + ELLIPSIS;
}
