/**
 * Turns one POST into a yes or no: an error in the answer and a request that throws both come out
 * as false, so callers need no catch.
 */
type Request = (
  path: string,
  options: { method: "POST"; body: { organizationId: string | null }; timeout: number },
) => Promise<{ error: unknown }>;

/** Switches the profile of this session; `null` is the personal one. */
export function createSetActiveOrganization(request: Request, timeout: number) {
  return async (organizationId: string | null): Promise<boolean> => {
    try {
      const { error } = await request("/organization/set-active", {
        method: "POST",
        body: { organizationId },
        timeout,
      });
      return !error;
    } catch {
      return false;
    }
  };
}
