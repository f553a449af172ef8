/**
 * Inflates gzip bytes as a stream and parses the text as JSON; damaged bytes or malformed JSON
 * reject the promise.
 */
export async function gunzipJson(bytes: Uint8Array): Promise<unknown> {
  const packed = new Response(new Uint8Array(bytes)).body;
  if (!packed) throw new Error("nothing to inflate");
  return new Response(packed.pipeThrough(new DecompressionStream("gzip"))).json();
}
