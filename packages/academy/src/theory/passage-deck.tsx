/*
 * Shows a grid of passage cards that can be read in place or sent to the practice view. The deck
 * reads the learner's keyboard layout once and hands it to the cards along with the accent,
 * eyebrow and a decorative mark. Each card keeps its own open state, swapping a short preview for
 * the full text. Pressing Practice writes a target to the shared practice store, and nothing is
 * passed back to the deck.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { usePreferences } from "@quillfield/app-state";
import { Button, cn, Icon, Reveal, Scribble, type ScribbleName } from "@quillfield/design-system";
import type { KeyboardLayout } from "@quillfield/engine";
import { useId, useState } from "react";
import { useAcademyPractice } from "../practice/use-academy-practice";
import type { AcademyPassage } from "./book-types";

/**
 * Handed out in turn by card index, so cards 0 and 5 both get "ring" and card 6 gets "crosses".
 * The satisfies check rejects an unknown scribble name while keeping the literal types.
 */
const CARD_MARKS = [
  "ring",
  "crosses",
  "scatter",
  "peace",
  "loop",
] as const satisfies readonly ScribbleName[];

/**
 * Gives the preview for a closed card. Text within the limit is returned untouched, including its
 * own spacing; longer text is rebuilt from its first words with single spaces between them.
 */
export function opening(text: string, wordCount = 16): string {
  // Splitting on runs of whitespace makes line breaks count like spaces. An empty string gives one
  // empty item, so it falls under the limit and comes back empty.
  const words = text.split(/\s+/);
  return words.length <= wordCount ? text : `${words.slice(0, wordCount).join(" ")}…`;
}

interface PassageDeckProps {
  items: readonly AcademyPassage[];
  accent: string;
  /** Stands above the passage's title while it is typed. */
  eyebrow: string;
}

export function PassageDeck({ items, accent, eyebrow }: PassageDeckProps) {
  // Selecting the one field means that other preference changes don't redraw the deck, while a new
  // layout reaches the cards at once.
  const layout = usePreferences((state) => state.keyboardLayout);
  return (
    <div className="grid @3xl:grid-cols-2 @6xl:grid-cols-3 items-start gap-4">
      {items.map((item, at) => (
        <PassageCard
          key={item.id}
          item={item}
          accent={accent}
          eyebrow={eyebrow}
          layout={layout}
          mark={CARD_MARKS[at % CARD_MARKS.length] ?? "ring"}
        />
      ))}
    </div>
  );
}

interface PassageCardProps {
  item: AcademyPassage;
  accent: string;
  eyebrow: string;
  layout: KeyboardLayout;
  mark: ScribbleName;
}

function PassageCard({ item, accent, eyebrow, layout, mark }: PassageCardProps) {
  // Held per card, so several can be open together. The deck keys cards by item id, so the state
  // follows its passage if the order changes.
  const [open, setOpen] = useState(false);
  // Names the article and describes both buttons, whose visible words are the same on each card. A
  // generated id avoids clashes when several cards are on the page.
  const titleId = useId();
  // Reads the store at the moment of the click instead of subscribing, so the cards don't redraw
  // when practice opens or closes.
  const practise = () =>
    useAcademyPractice.getState().open({
      kind: "passage",
      passageId: item.id,
      body: item.text,
      label: item.title,
      eyebrow,
      layout,
    });
  return (
    <article
      aria-labelledby={titleId}
      className="relative isolate flex flex-col gap-3 overflow-hidden rounded-xl border bg-card p-5"
    >
      <Scribble
        name={mark}
        color={accent}
        rotate={-7}
        className="-z-10 absolute top-3 right-4 h-12 w-auto opacity-25"
      />
      <div className="flex flex-col gap-1 pr-20">
        <h4 id={titleId} className="text-balance font-bold text-base leading-snug">
          {item.title}
        </h4>
        <p className="font-mono text-muted-foreground text-xs">
          {item.words} words · {item.chars} characters
        </p>
      </div>
      {!open && (
        <p className="text-muted-foreground text-sm leading-relaxed">{opening(item.text)}</p>
      )}
      <Reveal show={open}>
        <p className="rounded-lg border p-4 text-sm leading-relaxed">{item.text}</p>
      </Reveal>
      <div className="flex flex-wrap gap-2">
        <Button
          variant="outline"
          size="sm"
          aria-describedby={titleId}
          analyticsId={AnalyticsControl.AcademyPassagePractice}
          analyticsValue={item.id}
          onClick={practise}
        >
          <Icon name="play" size="sm" />
          Practice
        </Button>
        <Button
          size="sm"
          variant="ghost"
          aria-expanded={open}
          aria-describedby={titleId}
          analyticsId={AnalyticsControl.AcademyPassageReveal}
          analyticsValue={item.id}
          onClick={() => setOpen(!open)}
        >
          <Icon
            name="expand"
            size="sm"
            className={cn("transition-transform duration-base", open && "rotate-180")}
          />
          {open ? "Hide it" : "Read it"}
        </Button>
      </div>
    </article>
  );
}
