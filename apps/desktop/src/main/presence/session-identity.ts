/** The session that a `cookie` header belongs to; undefined when it names none. */
export function sessionIdentity(cookie: string): string | undefined {
  for (const pair of cookie.split(";")) {
    const separator = pair.indexOf("=");
    if (separator === -1) continue;
    if (pair.slice(0, separator).trim().endsWith("session_token")) {
      return pair.slice(separator + 1).trim();
    }
  }
  return undefined;
}
