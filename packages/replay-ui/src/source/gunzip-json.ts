export async function gunzipJson(bytes: Uint8Array): Promise<unknown> {
  const inflated = new Blob([new Uint8Array(bytes)])
    .stream()
    .pipeThrough(new DecompressionStream("gzip"));
  return JSON.parse(await new Response(inflated).text());
}
