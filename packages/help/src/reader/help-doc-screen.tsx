/*
 * Shows the document whose slug is in the app state, or a notice if there is none by that slug.
 * Opening one marks it as read in the help store, and the back button clears the way to the help
 * screen through the app state. The article, its header, its contents list and its related
 * articles are all drawn from the one record found here.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import {
  copyText,
  PageActions,
  useNewView,
  useUi,
  withViewTransition,
} from "@quillfield/app-state";
import { Button, cn, EmptyState, Icon, SectionCard } from "@quillfield/design-system";
import { useDeferredValue, useEffect } from "react";
import { HelpDocArticle } from "../article/help-doc-article";
import { helpDocBySlug } from "../documents/find-docs";
import type { HelpDocRecord } from "../documents/help-doc";
import { HELP_DOCS } from "../documents/help-docs";
import { HelpDocCard } from "../lists/help-doc-card";
import { followDocLink, openDoc } from "../state/open-doc";
import { useHelp } from "../state/use-help";
import { HelpDocHeader } from "./help-doc-header";
import { HelpOnThisPage, helpContentsSections } from "./help-on-this-page";

/**
 * Looks up the closing action at the time of the click and runs it inside a view transition.
 */
const goBack = () => withViewTransition(useUi.getState().closeHelpDoc);

/** One document. Loaded with all that draws articles when the first one is opened. */
export function HelpDocScreen() {
  // The shell keeps this screen until the next one has loaded, when there is no slug any more.
  const slug = useDeferredValue(useUi((state) => state.helpDocSlug));
  // Finds nothing for a slug that this app has no document for, such as one from an outdated link;
  // NotFound stands in then.
  const doc = helpDocBySlug(HELP_DOCS, slug);
  useNewView(slug);
  // The version is stored with the slug, so that the help screen can later tell whether the
  // article has changed since: read at one version and now at another, it counts as updated. A
  // slug without a document is not recorded.
  useEffect(() => {
    if (doc) void useHelp.getState().markRead(doc.slug, doc.version);
  }, [doc]);
  return (
    <>
      <PageActions>
        <Button
          variant="ghost"
          size="sm"
          className="-ms-3.5"
          analyticsId={AnalyticsControl.HelpDocBack}
          onClick={goBack}
        >
          <Icon name="prev" size="sm" />
          Help
        </Button>
      </PageActions>
      {doc ? <Document key={doc.slug} doc={doc} /> : <NotFound />}
    </>
  );
}

/**
 * Has a way back of its own in the middle of the page, besides the one among the page actions.
 */
function NotFound() {
  return (
    <EmptyState
      title="That article is not in this version of the app."
      action={
        <Button
          variant="outline"
          size="sm"
          analyticsId={AnalyticsControl.HelpDocBack}
          onClick={goBack}
        >
          Back to Help
        </Button>
      }
    />
  );
}

/**
 * The parent keys this by slug, so going on to a related article mounts a new one instead of
 * carrying over the state of the last.
 */
function Document({ doc }: { doc: HelpDocRecord }) {
  // Asks the same function that the contents list asks. The second column is thus not reserved for
  // a list that would draw nothing, as with three sections.
  const hasContents = helpContentsSections(doc.headings).length > 0;
  // A related slug without a document becomes an empty array, which flatMap drops, so the card
  // list has no gaps.
  const related = doc.related.flatMap((slug) => helpDocBySlug(HELP_DOCS, slug) ?? []);
  return (
    <div className="flex flex-col gap-8">
      <HelpDocHeader doc={doc} />
      <div
        className={cn(
          "grid justify-center gap-12",
          hasContents
            ? "@4xl:grid-cols-[minmax(0,65ch)_14rem] grid-cols-[minmax(0,65ch)]"
            : "grid-cols-[minmax(0,65ch)]",
        )}
      >
        {/* Beside the article, and before it for the keyboard and a screen reader. */}
        {hasContents && (
          <div className="@4xl:order-last @4xl:block hidden">
            <HelpOnThisPage headings={doc.headings} />
          </div>
        )}
        <div className="flex min-w-0 flex-col gap-8">
          <HelpDocArticle doc={doc} omitTitle onOpenDoc={followDocLink} onCopy={copyText} />
          {related.length > 0 && (
            <SectionCard title="Related articles">
              <div className="grid gap-3">
                {related.map((other) => (
                  <HelpDocCard
                    key={other.slug}
                    doc={other}
                    analyticsId={AnalyticsControl.HelpDocRelated}
                    onOpen={() => openDoc(other, "related")}
                  />
                ))}
              </div>
            </SectionCard>
          )}
          <footer className="border-t pt-4 text-muted-foreground text-xs">
            Version {doc.version} · Applies to app {doc.minAppVersion}+
          </footer>
        </div>
      </div>
    </div>
  );
}
