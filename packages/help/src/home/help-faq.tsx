/*
 * Lists the common questions in a card where each answer unfolds in place. The list keeps the slug
 * of the open question and hands each entry its state and toggle. An open entry shows the
 * document's summary and a button that passes the document to openDoc.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, cn, FOCUS_RING, Icon, SectionCard } from "@quillfield/design-system";
import { useId, useState } from "react";
import type { HelpDocRecord } from "../documents/help-doc";
import { openDoc } from "../state/open-doc";

/** The common questions. One answer is open at a time. */
export function HelpFaq({ docs }: { docs: readonly HelpDocRecord[] }) {
  // One slug instead of a flag for each question: setting another closes the former, and null
  // means that all are closed.
  const [openSlug, setOpenSlug] = useState<string | null>(null);
  // This stands after the hook, since React needs the same hooks called on each render.
  if (docs.length === 0) return null;
  return (
    <SectionCard title="Common questions">
      <ul className="-my-2 divide-y">
        {docs.map((doc) => {
          const isOpen = doc.slug === openSlug;
          return (
            <Question
              key={doc.slug}
              doc={doc}
              isOpen={isOpen}
              onToggle={() => setOpenSlug(isOpen ? null : doc.slug)}
            />
          );
        })}
      </ul>
    </SectionCard>
  );
}

interface QuestionProps {
  doc: HelpDocRecord;
  isOpen: boolean;
  onToggle: () => void;
}

function Question({ doc, isOpen, onToggle }: QuestionProps) {
  // Ties the button to its answer. aria-controls is left out while the question is closed, because
  // the answer isn't in the page then and the id would point to nothing.
  const answerId = useId();
  return (
    <li className="py-1">
      <button
        type="button"
        aria-expanded={isOpen}
        aria-controls={isOpen ? answerId : undefined}
        data-analytics={AnalyticsControl.HelpFaqToggle}
        data-analytics-value={doc.slug}
        className={cn(
          "flex w-full items-center justify-between gap-4 rounded-md py-2.5 text-start font-medium text-sm",
          FOCUS_RING,
        )}
        onClick={onToggle}
      >
        {doc.title}
        <Icon
          name="expand"
          size="sm"
          className={cn(
            "text-muted-foreground transition-transform duration-base",
            isOpen && "rotate-180",
          )}
        />
      </button>
      {isOpen && (
        <div id={answerId} className="max-w-[65ch] pb-3 text-muted-foreground text-sm">
          <p className="leading-relaxed">{doc.summary}</p>
          <Button
            variant="link"
            size="sm"
            className="-ms-3.5"
            analyticsId={AnalyticsControl.HelpFaqReadFull}
            analyticsValue={doc.slug}
            onClick={() => openDoc(doc, "faq")}
          >
            Read the full article
          </Button>
        </div>
      )}
    </li>
  );
}
