import { getApi, useAccount } from "@quillfield/app-state";
import type { LibraryTextSummary } from "@quillfield/validators/library";
import { useEffect, useState } from "react";

interface LibraryCatalog {
  texts: readonly LibraryTextSummary[];
  loading: boolean;
}

/** The whole catalog, read anew with every fresh account: that is at each return to the window. */
export function useLibraryCatalog(): LibraryCatalog {
  const me = useAccount((state) => state.me);
  const [catalog, setCatalog] = useState<LibraryCatalog>({ texts: [], loading: true });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a fresh account asks for a fresh catalog.
  useEffect(() => {
    let isCurrent = true;
    setCatalog(({ texts }) => ({ texts, loading: true }));
    getApi()
      .library.list()
      .catch(() => [])
      .then((texts) => {
        if (isCurrent) setCatalog({ texts, loading: false });
      });
    return () => {
      isCurrent = false;
    };
  }, [me]);
  return catalog;
}
