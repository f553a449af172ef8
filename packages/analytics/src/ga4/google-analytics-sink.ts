/*
 * Turns each envelope into a GA4 payload and hands it to the given transport, whose promise or
 * error goes straight back to the caller.
 */
import type { AnalyticsSink } from "../analytics-envelope";
import { type Ga4Options, type Ga4Payload, toGa4Payload } from "./to-ga4-payload";

export interface Ga4Transport {
  name: string;
  send(payload: Ga4Payload): void | Promise<void>;
}

export const googleAnalyticsSink = ({
  transport,
  ...options
}: Ga4Options & { transport: Ga4Transport }): AnalyticsSink => ({
  name: "google-analytics",
  send: (envelope) => transport.send(toGa4Payload(envelope, options)),
});
