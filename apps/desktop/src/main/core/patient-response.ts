/**
 * Runs a request that may take `limitMs` to answer. A JSON answer must also be complete by then;
 * any other body may take longer as long as bytes keep coming.
 */
export async function patientResponse(
  limitMs: number,
  request: (signal: AbortSignal) => Promise<Response>,
): Promise<Response> {
  const controller = new AbortController();
  const giveUp = () =>
    controller.abort(new DOMException(`No answer within ${limitMs} ms`, "TimeoutError"));
  const timer = setTimeout(giveUp, limitMs);
  const stop = () => clearTimeout(timer);

  const response = await request(controller.signal).catch((error: unknown) => {
    stop();
    throw error;
  });
  if (!response.body) {
    stop();
    return response;
  }

  const mayTakeLonger = !response.headers.get("content-type")?.includes("json");
  if (mayTakeLonger) timer.refresh();
  const watched = response.body.pipeThrough(
    new TransformStream<Uint8Array, Uint8Array>({
      transform(chunk, out) {
        if (mayTakeLonger) timer.refresh();
        out.enqueue(chunk);
      },
      flush: stop,
    }),
  );
  return new Response(watched, response);
}
