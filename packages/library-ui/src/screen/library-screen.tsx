import { useContextKey } from "@quillfield/app-state";
import { Stat, StatRow } from "@quillfield/design-system";
import { useEffect } from "react";
import { LibraryBrowse } from "../browse/library-browse";
import { useLibraryCatalog } from "../browse/use-library-catalog";
import { useLibraryFilters } from "../browse/use-library-filters";
import { practiceLibraryText } from "../practise/practice-library-text";
import { useLibrary } from "../practise/use-library";
import { LibraryHero } from "./library-hero";
import { LibraryNotice } from "./library-notice";
import { LibraryRail } from "./library-rail";

/** The texts of the service, to be found and practised. */
export function LibraryScreen() {
  const { texts, status } = useLibraryCatalog();
  const state = useLibraryFilters(texts);
  const recent = useLibrary((library) => library.recent);
  useProfileState();
  const { total, languages, categories } = state.counts;
  // The counts of a catalog that couldn't be read say nothing.
  const figure = (count: number) => (total === 0 ? "—" : count);
  return (
    <div className="flex flex-col gap-6">
      <LibraryNotice />
      {/* Whoever looks for something sees at once what was found. */}
      {!state.active && (
        <>
          <LibraryHero
            latest={recent?.[0]}
            first={texts[0]}
            status={status}
            onPractice={practiceLibraryText}
          />
          <StatRow>
            <Stat
              label="Passages"
              value={figure(total)}
              sub={total > 0 ? "ready to type" : undefined}
            />
            <Stat label="Languages" value={figure(languages)} />
            <Stat label="Categories" value={figure(categories)} />
          </StatRow>
        </>
      )}
      <div className="grid @5xl:grid-cols-[minmax(0,1fr)_22rem] gap-6">
        <LibraryBrowse
          state={state}
          status={status}
          selectLabel="Practice"
          onSelect={practiceLibraryText}
          layout="toolbar"
        />
        <LibraryRail state={state} recent={recent} onPractice={practiceLibraryText} />
      </div>
    </div>
  );
}

/** The notice and the recent texts belong to one profile. */
function useProfileState(): void {
  const contextKey = useContextKey();
  useEffect(() => {
    void useLibrary.getState().refreshRecent();
    return () => {
      // A link can lead here before the account is known, and its notice must outlast that.
      if (contextKey) useLibrary.getState().setNotice(null);
    };
  }, [contextKey]);
}
