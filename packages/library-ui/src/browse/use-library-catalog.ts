import { createAnswerGuard, getApi, useAccount } from "@quillfield/app-state";
import type { LibraryTextSummary } from "@quillfield/validators/library";
import { useEffect, useState } from "react";

interface LibraryCatalog {
  texts: readonly LibraryTextSummary[];
  loading: boolean;
}

/** An outage takes no text off the screen: a catalog that can't be read comes as an empty one. */
let lastTexts: readonly LibraryTextSummary[] = [];

/** The whole catalog, read anew with every fresh account: that is at each return to the window. */
export function useLibraryCatalog(): LibraryCatalog {
  const me = useAccount((state) => state.me);
  const [catalog, setCatalog] = useState<LibraryCatalog>({
    texts: lastTexts,
    loading: true,
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a fresh account asks for a fresh catalog.
  useEffect(() => {
    const answers = createAnswerGuard();
    const isCurrent = answers.expect();
    setCatalog(({ texts }) => ({ texts, loading: true }));
    getApi()
      .library.list()
      .catch(() => [])
      .then((texts) => {
        if (!isCurrent()) return;
        if (texts.length > 0) lastTexts = texts;
        setCatalog({ texts: lastTexts, loading: false });
      });
    return answers.drop;
  }, [me]);
  return catalog;
}
