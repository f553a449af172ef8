import { createHmac } from "node:crypto";

/**
 * What only a service that knows its data folder's secret can answer to a random challenge. It names
 * the port, so that nobody can pass on the answer of a service that listens on another.
 */
export function proveSecret(secret: string, port: number, challenge: string) {
  return createHmac("sha256", secret).update(`proof:${port}:${challenge}`).digest("hex");
}
