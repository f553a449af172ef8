import { createAnswerGuard, getApi, useAccount } from "@quillfield/app-state";
import type { ResourceSummary } from "@quillfield/validators/resources";
import { useCallback, useEffect, useState } from "react";

/** The files that the service offers. They are read anew whenever this is enabled. */
export function useResourceCatalog(enabled: boolean) {
  const me = useAccount((state) => state.me);
  /** Null until they were read. */
  const [resources, setResources] = useState<readonly ResourceSummary[] | null>(null);
  const [loading, setLoading] = useState(false);
  const [answers] = useState(createAnswerGuard);
  const refresh = useCallback(async () => {
    const isCurrent = answers.expect();
    setLoading(true);
    try {
      const listed = await getApi().resources.list();
      if (listed && isCurrent()) setResources(listed);
    } catch (error) {
      console.error("[academy] the downloads could not be listed", error);
    } finally {
      setLoading(false);
    }
  }, [answers]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another account may be offered others.
  useEffect(() => {
    if (enabled) void refresh();
  }, [enabled, me, refresh]);
  return { resources, loading, refresh };
}
