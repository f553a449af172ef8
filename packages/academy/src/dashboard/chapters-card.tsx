/*
 * Lists the chapters with their reading status and counts those read. The list itself comes from
 * CHAPTERS, while the progress rows only add to it, so a chapter without a row still appears.
 * ChaptersCard matches rows to chapters by id, and ChapterRow asks statusOf for the label and icon
 * and reports clicks with the chapter's id.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { FOCUS_RING, Icon, type IconName, SectionCard } from "@quillfield/design-system";
import type { AcademyChapterId, AcademyChapterProgress } from "@quillfield/validators/academy";
import { CHAPTERS, type ChapterSpec } from "../theory/chapters";

interface ChaptersCardProps {
  chapters: readonly AcademyChapterProgress[];
  onOpen: (id: AcademyChapterId) => void;
}

/** The chapters of the book, and which of them are read. */
export function ChaptersCard({ chapters, onOpen }: ChaptersCardProps) {
  // Keyed by chapter id for lookup; if an id came twice, the later row would win.
  const rows = new Map(chapters.map((row) => [row.chapterId, row]));
  // Chapters without content stay in the list but not in the total, so "all read" can be reached
  // before they are filled.
  const readable = CHAPTERS.filter(({ hasContent }) => hasContent);
  // The loose comparison covers both a missing row and a null completedAt.
  const read = readable.filter(({ id }) => rows.get(id)?.completedAt != null);
  return (
    <SectionCard
      title="Before you type"
      action={
        <span className="text-muted-foreground text-sm tabular-nums">
          {read.length} / {readable.length} read
        </span>
      }
    >
      <ul className="-mx-3 flex flex-col gap-1">
        {CHAPTERS.map((chapter) => (
          <li key={chapter.id}>
            <ChapterRow chapter={chapter} row={rows.get(chapter.id)} onOpen={onOpen} />
          </li>
        ))}
      </ul>
    </SectionCard>
  );
}

interface ChapterRowProps {
  chapter: ChapterSpec;
  row: AcademyChapterProgress | undefined;
  onOpen: (id: AcademyChapterId) => void;
}

/**
 * A chapter without content is a disabled button, so onOpen is never called for it.
 */
function ChapterRow({ chapter, row, onOpen }: ChapterRowProps) {
  const { id, eyebrow, title, summary, hasContent } = chapter;
  const status = statusOf(hasContent, row);
  return (
    <button
      type="button"
      disabled={!hasContent}
      data-analytics={AnalyticsControl.AcademyOpenChapter}
      data-analytics-value={id}
      className={`flex w-full flex-col gap-1 rounded-lg px-3 py-2.5 text-start transition-colors hover:bg-accent/60 disabled:opacity-60 ${FOCUS_RING}`}
      onClick={() => onOpen(id)}
    >
      <span className="flex w-full items-center gap-2 text-sm">
        <span className="flex-1 font-bold">{eyebrow}</span>
        <span
          className={`flex shrink-0 items-center gap-1.5 text-xs ${status.isRead ? "text-signal-emerald" : "text-muted-foreground"}`}
        >
          <Icon name={status.icon} size={14} />
          {status.label}
        </span>
      </span>
      <span className="w-full truncate text-muted-foreground text-sm">{title}</span>
      <span className="line-clamp-2 text-muted-foreground text-xs leading-relaxed">{summary}</span>
    </button>
  );
}

interface ChapterStatus {
  label: string;
  icon: IconName;
  /**
   * Set only for a read chapter, where it turns the status green; leaving it out means false.
   */
  isRead?: boolean;
}

/**
 * The order of the checks matters. Missing content outranks any progress, and completedAt outranks
 * resumeStep, so reopening a finished chapter does not undo "Read". A resumeStep of 0 counts as
 * not started.
 */
function statusOf(hasContent: boolean, row: AcademyChapterProgress | undefined): ChapterStatus {
  if (!hasContent) return { label: "Coming soon", icon: "lock" };
  if (row?.completedAt != null) return { label: "Read", icon: "success", isRead: true };
  return { label: row?.resumeStep ? "In progress" : "Not started", icon: "academy" };
}
