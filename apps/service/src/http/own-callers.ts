import type { IncomingHttpHeaders } from "node:http";

const LOOPBACK_HOSTS = new Set(["127.0.0.1", "localhost"]);

/**
 * Whether a request comes from the app, from this service's own pages or from a program without
 * pages. Any other website open in the user's browser also reaches the loopback address, cookies
 * included (ports don't separate sites), and could do so under a name of its own.
 */
export function isOwnCaller(headers: IncomingHttpHeaders, scheme: string) {
  const { host, origin } = headers;
  if (!host || !URL.canParse(`http://${host}`)) return false;
  if (!LOOPBACK_HOSTS.has(new URL(`http://${host}`).hostname)) return false;
  return origin === undefined || origin === `http://${host}` || origin === `${scheme}:/`;
}
