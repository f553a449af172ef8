import type { IncomingMessage, ServerResponse } from "node:http";

/** The address that a request names, or `null` when it is none of this service's. */
export function readUrl(message: IncomingMessage, address: string) {
  // Resolving it instead would take "//name/path" for another host.
  return message.url?.startsWith("/") ? URL.parse(address + message.url) : null;
}

/** The whole body, or `null` when it is longer than allowed. */
export async function readBody(message: IncomingMessage, maxBytes: number): Promise<Buffer | null> {
  const chunks: Buffer[] = [];
  let size = 0;
  // What is too much is read and dropped: a client that is cut off while sending never sees the 413.
  for await (const chunk of message as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size <= maxBytes) chunks.push(chunk);
    else chunks.length = 0;
  }
  return size > maxBytes ? null : Buffer.concat(chunks);
}

export function toHeaders(message: IncomingMessage) {
  const headers = new Headers();
  for (const [name, value] of Object.entries(message.headersDistinct)) {
    for (const item of value ?? []) headers.append(name, item);
  }
  return headers;
}

export function toRequest(message: IncomingMessage, url: URL, body: Buffer) {
  const mayHaveBody = message.method !== "GET" && body.length > 0;
  return new Request(url, {
    method: message.method,
    headers: toHeaders(message),
    body: mayHaveBody ? new Uint8Array(body) : undefined,
  });
}

export async function sendResponse(response: Response, target: ServerResponse) {
  for (const [name, value] of response.headers) {
    if (name !== "set-cookie") target.setHeader(name, value);
  }
  const cookies = response.headers.getSetCookie();
  if (cookies.length > 0) target.setHeader("set-cookie", cookies);
  target.writeHead(response.status);
  target.end(response.body ? Buffer.from(await response.arrayBuffer()) : undefined);
}
