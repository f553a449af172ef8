/*
 * Turns one step of a chapter into what the reader sees: a check, a designed slide, or the plain
 * text of the section. A check needs only the section's id and accent, so it is settled before the
 * text is looked up. A section with a slide shows its evidence, with the passages or the folded
 * full text as a footer; one without a slide shows its blocks directly.
 */
import { signalHex } from "../look/signal-hex";
import type { ChapterStep } from "../progress/chapter-steps";
import { Slide } from "../runner/slide";
import { Blocks } from "../theory/blocks";
import type { TheorySection } from "../theory/book-types";
import { chapterById } from "../theory/chapters";
import { PassageDeck } from "../theory/passage-deck";
import { questionsForSection, slideForSection, theorySections } from "../theory/theory-registry";
import { FullPassage } from "./full-passage";
import { QuizCheck } from "./quiz-check";
import { SlideEvidence } from "./slide-evidence";

interface TheoryStepProps {
  /**
   * The summary is left out because the chapter runner draws it itself.
   */
  step: Exclude<ChapterStep, { kind: "summary" }>;
  chapterId: string;
  /** For a section without a slide of its own. */
  fallbackAccent: string;
  fallbackEyebrow: string;
  /** Called when a check begins and when it ends. */
  onAsking?: (isAsking: boolean) => void;
  onQuizScored?: (sectionId: string, correct: number, total: number) => void;
}

/** A section of the book, or the check of what it said. */
export function TheoryStep({
  step,
  chapterId,
  fallbackAccent,
  fallbackEyebrow,
  onAsking,
  onQuizScored,
}: TheoryStepProps) {
  const { sectionId } = step;
  const slide = slideForSection(sectionId);
  // The fallback covers a section without a slide as well as an accent for which no hex value is
  // found.
  const accent = (slide && signalHex(slide.accent)) ?? fallbackAccent;
  if (step.kind === "check") {
    return (
      <QuizCheck
        questions={questionsForSection(sectionId)}
        accent={accent}
        onAsking={onAsking}
        onPassed={(correct, total) => onQuizScored?.(sectionId, correct, total)}
      />
    );
  }

  const section = theorySections(chapterId).find(({ id }) => id === sectionId);
  // Only the reading views need the section, and an unknown id leaves them blank.
  if (!section) return null;
  if (!slide) {
    return (
      <Slide
        wide
        accent={fallbackAccent}
        eyebrow={step.parentHeading ?? fallbackEyebrow}
        headline={step.heading}
        mark="star"
      >
        <Blocks blocks={section.blocks} className="max-w-[68ch]" />
      </Slide>
    );
  }
  // Undefined when the section has no passages block, and then the footer offers the full text
  // instead.
  const passages = passagesOf(section);
  const chapterEyebrow = chapterById(chapterId)?.eyebrow ?? fallbackEyebrow;
  return (
    <Slide
      accent={accent}
      eyebrow={step.parentHeading ?? slide.eyebrow}
      headline={slide.headline}
      standfirst={slide.standfirst}
      // A figure fills the corner.
      mark={slide.body.kind === "figure" ? undefined : slide.mark}
      flourish="loop"
      footer={
        passages ? (
          <PassageDeck
            items={passages}
            accent={accent}
            eyebrow={`${chapterEyebrow} · ${slide.eyebrow}`}
          />
        ) : (
          <FullPassage chapterId={chapterId} sectionId={sectionId} />
        )
      }
    >
      <SlideEvidence body={slide.body} />
    </Slide>
  );
}

/**
 * Takes the first passages block only. An empty list still counts as found, since the caller tests
 * for undefined and an empty array is truthy.
 */
const passagesOf = ({ blocks }: TheorySection) =>
  blocks.find((block) => block.type === "passages")?.items;
