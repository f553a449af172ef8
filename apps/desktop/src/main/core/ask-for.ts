import type { ActiveContext, Identity } from "./identity";

/**
 * Asks the service for something of `owner`, who was found after `watch` had begun. Null, without
 * any request, when the service can't be asked or would answer for somebody else by now.
 */
export async function askFor<Answer>(
  owner: ActiveContext,
  {
    watch,
    withFixedProfile,
  }: { watch: ReturnType<Identity["watch"]>; withFixedProfile: Identity["withFixedProfile"] },
  request: () => Promise<Answer>,
): Promise<Answer | null> {
  if (owner.isLastKnown) return null;
  return withFixedProfile(async () => (watch.isSameProfile() ? request() : null));
}
