import { z } from "zod";

const Refusal = z.object({
  error: z.object({
    code: z.string().optional().catch(undefined),
    retryAfterMs: z.number().optional().catch(undefined),
  }),
});

/** Why the service refused a request, as far as its answer says so. */
export async function readRefusal(response: Response): Promise<z.infer<typeof Refusal>["error"]> {
  const body: unknown = await response.json().catch(() => null);
  return Refusal.safeParse(body).data?.error ?? {};
}
