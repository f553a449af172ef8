/*
 * Puts the help home screen together: the search box among the page actions, and below it either
 * the browse view or the results. The search hook supplies query, hits and selection, and the
 * trimmed query decides between the two views. When an answer finds nothing, three common
 * questions stand below the message. The scroll position is kept in the app state and the videos
 * in the help store, so neither depends on this component staying mounted.
 */
import { AnalyticsControl, AnalyticsEvent, analytics } from "@quillfield/analytics";
import { PageActions, usePageScroll, useScrollToTop, useUi } from "@quillfield/app-state";
import { Button, Icon, PageHero, SectionCard } from "@quillfield/design-system";
import { useEffect, useLayoutEffect } from "react";
import { categoryLabel, helpDocsByCategory } from "../documents/categories";
import { faqDocs } from "../documents/find-docs";
import { PLATFORM_DOCS } from "../documents/platform-docs";
import { HelpDocCard } from "../lists/help-doc-card";
import { useHelpSearch } from "../search/use-help-search";
import { HELP_LOOK } from "../state/help-look";
import { openDoc } from "../state/open-doc";
import { useHelp } from "../state/use-help";
import { HelpFaq } from "./help-faq";
import { HelpRecent } from "./help-recent";
import { HelpResults } from "./help-results";
import { HelpSearchBox } from "./help-search-box";
import { HelpVideos } from "./help-videos";
import { readDocs } from "./read-docs";

/**
 * Worked out once, when the module loads. The browse view shows the whole list, an empty search
 * its first three.
 */
const FAQ_DOCS = faqDocs(PLATFORM_DOCS);

/** The way to every document: by its words, by common questions, by category, or read before. */
export function HelpScreen() {
  // The selection is an index into results. The box gets it only when that hit is a document,
  // because videos have no entry id that the box could name.
  const { query, setQuery, results, selectedIndex, isAnswered, onKeyDown, clear } = useHelpSearch();
  // A query of blanks counts as none: "  " becomes "" and leaves the browse view in place. The box
  // still gets the untrimmed text, or a space typed after a word would vanish at once.
  const searched = query.trim();
  // The best hits stand on top.
  useScrollToTop(searched);
  useKeptScroll();
  // No dependencies, so typing a query does not count as opening help again.
  useEffect(() => analytics.track(AnalyticsEvent.HelpOpened), []);
  useFreshVideos();
  return (
    <div className="flex flex-col gap-6">
      <PageActions>
        <HelpSearchBox
          query={query}
          selectedIndex={results[selectedIndex]?.kind === "doc" ? selectedIndex : undefined}
          onQueryChange={setQuery}
          onKeyDown={onKeyDown}
          onClear={clear}
        />
      </PageActions>
      {searched === "" ? (
        <Browse />
      ) : (
        <>
          <HelpResults hits={results} query={searched} isAnswered={isAnswered} />
          {results.length === 0 && isAnswered && <HelpFaq docs={FAQ_DOCS.slice(0, 3)} />}
        </>
      )}
    </div>
  );
}

/**
 * What stands here while nothing is searched. The document in the hero is skipped in the list of
 * recent ones, so that it is not offered twice.
 */
function Browse() {
  // Entries without a document are dropped before the first is taken: of a missing one, A and B,
  // the latest is A. With no entry left it is undefined, and the hero falls back to its general
  // text.
  const [latest] = readDocs(useHelp((state) => state.recent));
  return (
    <>
      <HelpHero latest={latest} />
      <div className="flex @5xl:flex-row flex-col gap-6">
        <div className="@container flex min-w-0 flex-1 flex-col gap-6">
          <HelpFaq docs={FAQ_DOCS} />
          <SectionCard title="Browse all articles">
            {/* Columns of whole groups: in rows, a group of one article leaves a hole beside it. */}
            <div className="-mb-6 @3xl:columns-2 gap-6">
              {helpDocsByCategory(PLATFORM_DOCS).map(({ category, docs }) => (
                <div key={category} className="flex break-inside-avoid flex-col gap-3 pb-6">
                  <h4 className="font-medium text-muted-foreground text-sm">
                    {categoryLabel(category)}
                  </h4>
                  {docs.map((doc) => (
                    <HelpDocCard
                      key={doc.slug}
                      doc={doc}
                      analyticsId={AnalyticsControl.HelpBrowseCard}
                      onOpen={() => openDoc(doc, "browse")}
                    />
                  ))}
                </div>
              ))}
            </div>
          </SectionCard>
        </div>
        <div className="flex @5xl:side-rail @5xl:w-88 shrink-0 flex-col gap-6">
          <HelpVideos />
          <HelpRecent skip={latest?.doc.slug} />
        </div>
      </div>
    </>
  );
}

/**
 * Offers the last read document to go on with, or an invitation to search if there is none.
 */
function HelpHero({ latest }: { latest: ReturnType<typeof readDocs>[number] | undefined }) {
  if (!latest) {
    return (
      <PageHero eyebrow="Help" title="Find an answer" {...HELP_LOOK}>
        Search at the top of the screen, or start with the questions people ask most. Everything
        here works offline — it ships with the app.
      </PageHero>
    );
  }
  const { doc, isUpdated } = latest;
  return (
    <PageHero
      eyebrow="Continue reading"
      title={doc.title}
      layout="split"
      {...HELP_LOOK}
      action={
        <Button
          size="lg"
          analyticsId={AnalyticsControl.HelpRecentCard}
          analyticsValue={doc.slug}
          onClick={() => openDoc(doc, "recent")}
        >
          Open
          <Icon name="next" size="sm" />
        </Button>
      }
    >
      {doc.summary}
      {isUpdated && " This article has been updated since you read it."}
    </PageHero>
  );
}

/** Shows the screen where it was left, for as long as the app runs. */
function useKeptScroll(): void {
  // The pane can be missing at first. The effect depends on it, and so runs again once it is
  // there.
  const pane = usePageScroll();
  // Gone before the next screen's content: that one may be shorter, and scrolls the pane.
  useLayoutEffect(() => {
    if (!pane) return;
    // Restored before the listener is added, and in a layout effect, so the browser does not first
    // paint the screen at another position.
    pane.scrollTop = useUi.getState().helpScrollTop;
    // Reads and writes through getState, so that scrolling does not subscribe this component to
    // the position and redraw it.
    const keep = () => useUi.getState().setHelpScrollTop(pane.scrollTop);
    pane.addEventListener("scroll", keep, { passive: true });
    return () => pane.removeEventListener("scroll", keep);
  }, [pane]);
}

/**
 * Asks for the videos when the screen opens and again when the window gets the focus back, so a
 * list left open for long is renewed.
 */
function useFreshVideos(): void {
  useEffect(() => {
    // Taken from the store once: removeEventListener needs the very function that was added.
    const { requestVideoRefresh } = useHelp.getState();
    requestVideoRefresh();
    window.addEventListener("focus", requestVideoRefresh);
    return () => window.removeEventListener("focus", requestVideoRefresh);
  }, []);
}
