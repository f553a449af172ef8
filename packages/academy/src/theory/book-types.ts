import type { ScribbleName, signal } from "@quillfield/design-system";

export type SignalName = keyof typeof signal;

/** Text with a small markup: strong, em, br, key caps, colour chips. */
export type RichText = string;

export interface AcademyPassage {
  id: string;
  title: string;
  words: number;
  chars: number;
  text: string;
}

export interface ReachStep {
  n: number;
  title: string;
  body: string;
  color: string;
}

export type TheoryBlock =
  | { type: "lede" | "p" | "h2" | "h3" | "src"; text: RichText }
  | { type: "statgrid"; stats: readonly { color?: string; value: string; label: RichText }[] }
  | { type: "box"; variant: "truth" | "caution" | "rule"; title: string; body: RichText }
  | { type: "bignum"; value: string; label: RichText; color?: string }
  | { type: "evidence"; grade: string; text: RichText }
  | {
      type: "table";
      head: readonly RichText[];
      body: readonly { cells: readonly RichText[] }[];
      variant?: string;
    }
  | { type: "numlist"; items: readonly RichText[] }
  | { type: "timeline"; items: readonly { color: string; time: string; body: RichText }[] }
  | { type: "passages"; items: readonly AcademyPassage[] }
  | {
      type: "figure";
      kind: "posture" | "hands" | "keyboard" | "reach";
      label: string;
      steps?: readonly ReachStep[];
    };

export interface TheorySection {
  /** The chapter's id, "-s" and the section's place in the chapter, from 1. */
  id: string;
  /** Null on a chapter's opening section. */
  heading: string | null;
  /** A heading shared by several sections in a row. */
  parentHeading?: string;
  blocks: readonly TheoryBlock[];
}

export interface QuizQuestion {
  /** "ch1-q7": numbered through the whole chapter. */
  id: string;
  sectionId: string;
  prompt: string;
  /** Four, shown in this order. */
  options: readonly string[];
  answerIndex: number;
  explanation: string;
}

export type SlideBody =
  | { kind: "statement"; lines: readonly string[]; struck?: readonly string[] }
  | { kind: "myth"; myth: string; verdict: string; points: readonly string[] }
  | { kind: "stats"; stats: readonly { value: string; label: string; accent: SignalName }[] }
  | { kind: "figure"; figure: "posture" | "hands" | "keyboard"; caption?: string }
  | { kind: "hero"; value: string; caption: string; footnote?: string }
  | {
      kind: "timeline";
      rows: readonly { milestone: string; when: string; feel: string }[];
      kicker?: string;
    };

/** The condensed face of a section, shown while it is read. */
export interface SectionSlide {
  sectionId: string;
  eyebrow: string;
  headline: string;
  standfirst?: string;
  accent: SignalName;
  mark: ScribbleName;
  body: SlideBody;
}
