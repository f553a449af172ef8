import { getApi, useAccount } from "@quillfield/app-state";
import type { LastKnownProfiles } from "@quillfield/validators/account";
import { useEffect, useState } from "react";

/** The user's profiles and which is active: while the service is away, the last known ones. */
export function useActiveProfile(): LastKnownProfiles | null {
  const me = useAccount((state) => state.me);
  const [lastKnown, setLastKnown] = useState<LastKnownProfiles | null>(null);
  const isUnknown = me === null;
  useEffect(() => {
    if (!isUnknown) return;
    getApi()
      .app.lastKnownProfiles()
      .then(setLastKnown, () => {});
  }, [isUnknown]);
  return me ?? lastKnown;
}
