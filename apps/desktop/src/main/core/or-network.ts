/** What the work answers, or that the network failed when it throws. */
export async function orNetwork<Answer>(
  work: () => Promise<Answer>,
): Promise<Answer | { ok: false; code: "network" }> {
  try {
    return await work();
  } catch (error) {
    console.error("[ipc] a request to the service failed", error);
    return { ok: false, code: "network" };
  }
}
