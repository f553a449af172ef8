import { createAnswerGuard, getApi, useAccount } from "@quillfield/app-state";
import type { LibraryTextSummary } from "@quillfield/validators/library";
import { useEffect, useState } from "react";

export interface LibraryCatalog {
  texts: readonly LibraryTextSummary[];
  /** "unread" when it couldn't be read and there are no earlier texts. */
  status: "loading" | "ready" | "unread";
}

/** An outage takes no text off the screen. */
let lastTexts: readonly LibraryTextSummary[] = [];

/** The whole catalog, read anew with every fresh account: that is at each return to the window. */
export function useLibraryCatalog(): LibraryCatalog {
  const me = useAccount((state) => state.me);
  const [catalog, setCatalog] = useState<LibraryCatalog>({
    texts: lastTexts,
    status: "loading",
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a fresh account asks for a fresh catalog.
  useEffect(() => {
    const answers = createAnswerGuard();
    const isCurrent = answers.expect();
    setCatalog(({ texts }) => ({ texts, status: "loading" }));
    getApi()
      .library.list()
      .catch(() => null)
      .then((texts) => {
        if (!isCurrent()) return;
        lastTexts = texts ?? lastTexts;
        const isRead = texts !== null || lastTexts.length > 0;
        setCatalog({ texts: lastTexts, status: isRead ? "ready" : "unread" });
      });
    return answers.drop;
  }, [me]);
  return catalog;
}
