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
  let timer = setTimeout(giveUp, limitMs);

  let response: Response;
  try {
    response = await request(controller.signal);
  } catch (error) {
    clearTimeout(timer);
    throw error;
  }
  if (!response.body) {
    clearTimeout(timer);
    return response;
  }

  const mayTakeLonger = !response.headers.get("content-type")?.includes("json");
  const restart = () => {
    clearTimeout(timer);
    timer = setTimeout(giveUp, limitMs);
    // A caller that reads the status alone leaves the body to this timer: no reason to stay alive.
    timer.unref();
  };
  if (mayTakeLonger) restart();
  const watched = response.body.pipeThrough(
    new TransformStream<Uint8Array, Uint8Array>({
      transform(chunk, out) {
        if (mayTakeLonger) restart();
        out.enqueue(chunk);
      },
      flush: () => clearTimeout(timer),
    }),
  );
  return new Response(watched, response);
}
