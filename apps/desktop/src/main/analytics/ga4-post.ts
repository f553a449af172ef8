const POST_LIMIT_MS = 10_000;

export interface Ga4Settings {
  /** Empty in a build that sends no usage data. */
  measurementId: string;
  apiSecret: string;
  endpoint: string;
}

/**
 * Posts one request of events. Rejects when the network fails or stays silent; any answer will do,
 * for what was refused once would be refused again.
 */
export function createGa4Post({ measurementId, apiSecret, endpoint }: Ga4Settings) {
  const query = new URLSearchParams({ measurement_id: measurementId, api_secret: apiSecret });
  return async (body: string): Promise<void> => {
    const response = await fetch(`${endpoint}?${query}`, {
      method: "POST",
      headers: { "content-type": "application/json" },
      body,
      signal: AbortSignal.timeout(POST_LIMIT_MS),
    });
    await response.body?.cancel();
  };
}
