import { chapterById } from "../theory/chapters";
import { questionsForSection, theorySections } from "../theory/theory-registry";

export type ChapterStep =
  | { kind: "read"; sectionId: string; heading: string; parentHeading?: string }
  | { kind: "check"; sectionId: string }
  | { kind: "summary" };

export function buildChapterSteps(chapterId: string): ChapterStep[] {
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
