/*
 * Turns a chapter's sections into the flat list of steps that its reader goes through: each
 * section is read, then checked if it has questions, and a summary closes the list.
 */
import { chapterById } from "../theory/chapters";
import { questionsForSection, theorySections } from "../theory/theory-registry";

export type ChapterStep =
  | { kind: "read"; sectionId: string; heading: string; parentHeading?: string }
  | { kind: "check"; sectionId: string }
  | { kind: "summary" };

export function buildChapterSteps(chapterId: string): ChapterStep[] {
  // An unknown chapter, or one without content, has no steps at all, not even a summary.
  if (!chapterById(chapterId)?.hasContent) return [];
  const steps = theorySections(chapterId).flatMap(
    ({ id: sectionId, heading, parentHeading }): ChapterStep[] => [
      {
        kind: "read",
        sectionId,
        heading: heading ?? "Before you start",
        ...(parentHeading && { parentHeading }),
      },
      ...(questionsForSection(sectionId).length > 0 ? [{ kind: "check", sectionId } as const] : []),
    ],
  );
  return [...steps, { kind: "summary" }];
}

/** Where a chapter that has been read opens again: at its first passages to type, if it has any. */
export function rereadStep(chapterId: string): number {
  const withPassages = theorySections(chapterId).find(({ blocks }) =>
    blocks.some(({ type }) => type === "passages"),
  );
  if (!withPassages) return 0;
  // Sections and steps are numbered differently because checks lie between them: if the first two
  // sections each have a check, the third section is step 4.
  return buildChapterSteps(chapterId).findIndex(
    (step) => step.kind === "read" && step.sectionId === withPassages.id,
  );
}
