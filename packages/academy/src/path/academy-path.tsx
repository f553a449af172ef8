/*
 * Draws the lesson list, grouped by stage. Progress rows are joined to the curriculum once at the
 * top, which gives an entry per lesson with its status, lock and best speed; the sections and
 * cards below read only those entries. The ordinal of the furthest open lesson travels down beside
 * them and decides which card is outlined, scrolled to and focused, and which lesson the locked
 * cards name. A click hands the lesson's ordinal to the caller's onOpen; progress itself is not
 * changed here.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { FOCUS_RING, HEAT_HEX, Icon, Scribble } from "@quillfield/design-system";
import type { AcademyLessonProgress } from "@quillfield/validators/academy";
import type { CourseLesson, CourseStage } from "../course/course-types";
import { LESSONS, STAGES } from "../course/curriculum";
import { specByOrdinal } from "../course/lesson-specs";
import { STAGE_HEX, STAGE_TEXT, stageTint } from "../look/stage-colors";
import {
  type LessonStatus,
  lessonLock,
  lessonStatus,
  unlockedThrough,
} from "../progress/course-progress";

interface AcademyPathProps {
  lessons: readonly AcademyLessonProgress[];
  onOpen: (ordinal: number) => void;
}

/** All lessons by stage, open up to the next one to pass. */
export function AcademyPath({ lessons, onOpen }: AcademyPathProps) {
  // When two rows share an ordinal the later one wins. unlockedThrough treats the same rows in the
  // same way, so a card's status and its lock agree.
  const rows = new Map(lessons.map((row) => [row.lessonOrdinal, row]));
  const open = unlockedThrough(lessons);
  const entries = LESSONS.flatMap((lesson): LessonEntry[] => {
    const spec = specByOrdinal(lesson.ordinal);
    // A lesson without a spec has no status or lock to work out, so it is dropped here and is
    // missing from its stage's total as well.
    if (!spec) return [];
    // Undefined for a lesson that has no row yet: its status is then not_started and its best
    // speed 0.
    const row = rows.get(lesson.ordinal);
    return [
      {
        lesson,
        status: lessonStatus(spec, row),
        locked: lessonLock(spec, { unlockedThrough: open }).curriculum,
        best: Math.round(row?.bestWpmNet ?? 0),
      },
    ];
  });
  return (
    <div className="flex flex-col gap-8">
      {STAGES.map((stage) => (
        <StageLessons
          key={stage.ordinal}
          stage={stage}
          entries={entries.filter(({ lesson }) => lesson.stage === stage.ordinal)}
          open={open}
          onOpen={onOpen}
        />
      ))}
    </div>
  );
}

/**
 * One lesson joined with the learner's progress in it, so that the components below need no
 * lookups of their own.
 */
interface LessonEntry {
  lesson: CourseLesson;
  status: LessonStatus;
  locked: boolean;
  best: number;
}

interface StageLessonsProps extends Pick<AcademyPathProps, "onOpen"> {
  stage: CourseStage;
  entries: readonly LessonEntry[];
  /** The furthest lesson that may be opened. */
  open: number;
}

function StageLessons({ stage, entries, open, onOpen }: StageLessonsProps) {
  const { ordinal, name, goal } = stage;
  // Passes count wherever they lie, even beyond a gap: with lessons 1, 2, 3 and 5 passed this is
  // 4, although lesson 4 is the next to do.
  const passed = entries.filter(({ status }) => status === "passed").length;
  const headingId = `academy-stage-${ordinal}`;
  return (
    <section aria-labelledby={headingId} className="flex flex-col gap-4">
      <header
        className="relative isolate flex flex-col gap-2 overflow-hidden rounded-2xl px-6 py-5"
        style={{ backgroundColor: stageTint(ordinal) }}
      >
        <Scribble
          name={ordinal % 2 === 0 ? "swash" : "wave"}
          color={STAGE_HEX[ordinal]}
          className="-z-10 absolute inset-y-3 end-36 @3xl:block hidden h-[calc(100%-1.5rem)] w-36 opacity-20"
        />
        <div className="flex items-center gap-3">
          <span
            className="rounded-full px-3 py-1 font-bold text-xs"
            style={{ backgroundColor: STAGE_HEX[ordinal], color: HEAT_HEX.ink }}
          >
            Stage {ordinal}
          </span>
          <h2 id={headingId} className="font-display font-semibold text-xl tracking-tight">
            {name}
          </h2>
          <span className="ms-auto text-sm tabular-nums">
            {passed} / {entries.length} passed
          </span>
        </div>
        <p className="text-muted-foreground text-sm">{goal}</p>
      </header>
      <ul className="grid @3xl:grid-cols-2 @5xl:grid-cols-3 gap-3">
        {entries.map((entry) => (
          <li key={entry.lesson.ordinal} className="grid">
            <LessonCard entry={entry} open={open} onOpen={onOpen} />
          </li>
        ))}
      </ul>
    </section>
  );
}

interface LessonCardProps extends Pick<StageLessonsProps, "open" | "onOpen"> {
  entry: LessonEntry;
}

function LessonCard({ entry, open, onOpen }: LessonCardProps) {
  const { lesson, status, locked } = entry;
  const { ordinal, stage, title, passWpm, passAccuracy } = lesson;
  // When every lesson is passed, open stays at the last one, so that card is still marked and
  // focused.
  const isNext = ordinal === open;
  return (
    <button
      ref={isNext ? showNextLesson : undefined}
      type="button"
      disabled={locked}
      data-analytics={AnalyticsControl.AcademyPathOpenLesson}
      data-analytics-value={ordinal}
      className={`flex flex-col gap-1.5 rounded-xl border p-4 text-start transition-colors not-disabled:bg-card not-disabled:hover:bg-accent/50 disabled:text-muted-foreground ${isNext ? "border-foreground/40" : ""} ${FOCUS_RING}`}
      onClick={() => onOpen(ordinal)}
    >
      <span className="flex w-full items-center gap-2 text-sm">
        <span className={`font-bold font-mono ${STAGE_TEXT[stage]}`}>
          {String(ordinal).padStart(2, "0")}
        </span>
        {status === "passed" ? (
          <Icon name="success" size={15} className={STAGE_TEXT[stage]} />
        ) : (
          locked && <Icon name="lock" size={14} className="text-muted-foreground" />
        )}
        <span className="ms-auto text-muted-foreground text-xs tabular-nums">
          {passWpm} WPM · {passAccuracy}%
        </span>
      </span>
      <span className="font-semibold leading-snug">{title}</span>
      <span className="text-muted-foreground text-xs">{statusLine(entry, open)}</span>
    </button>
  );
}

function statusLine({ lesson, status, locked, best }: LessonEntry, open: number): string {
  // The lock is tested first. With lessons 1, 2, 3 and 5 passed, lesson 5 is locked and reads
  // "Pass lesson 4 first" instead of its best speed.
  if (locked) return `Pass lesson ${open} first`;
  if (status === "passed") return `Best ${best} WPM`;
  if (status === "in_progress") return "In progress";
  return `${lesson.minutes} min · ${lesson.screens.length} screens`;
}

/** The list opens where the learner is, with the keyboard on the lesson to go on with. */
function showNextLesson(card: HTMLElement | null): void {
  // React calls a ref callback with the element on mount and with null on removal, hence the
  // optional calls. The function stands at module level so that it stays the same between renders;
  // an inline one would run again on each render and pull the focus back.
  card?.scrollIntoView({ block: "center" });
  // Focusing scrolls by default, which could undo the centring done just before.
  card?.focus({ preventScroll: true });
}
