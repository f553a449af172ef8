/*
 * Presents one drill and opens the practice run for it. The spec tells which screen decides the
 * lesson, the screen supplies the text, and the drill hook tells whether it has been passed.
 * Pressing the button hands the drill to the practice store; the outcome comes back through the
 * academy store, which the button and the status line both read.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, Icon } from "@quillfield/design-system";
import type { KeyboardLayout } from "@quillfield/engine";
import { FINGER_TINT } from "@quillfield/typing-ui";
import type { LessonScreen } from "../course/course-types";
import type { LessonSpec } from "../course/lesson-specs";
import { fingerForCharSafe } from "../look/finger-for-char-safe";
import { useAcademyPractice } from "../practice/use-academy-practice";
import { Slide } from "../runner/slide";
import { takeFocus } from "../runner/take-focus";
import { AttemptStatus } from "./attempt-status";
import { useDrill } from "./use-drill";

interface PracticeSlideProps {
  spec: LessonSpec;
  screen: LessonScreen;
  accent: string;
  layout: KeyboardLayout;
}

/** A drill: how to type it, its text, and the way into the run. */
export function PracticeSlide({ spec, screen, accent, layout }: PracticeSlideProps) {
  const { ordinal: lessonOrdinal, gatingScreen } = spec;
  const { ordinal: screenOrdinal, kind, label, note, deck, body } = screen;
  const { isPassed } = useDrill({ lessonOrdinal, screenOrdinal });
  // One screen per lesson carries the gate. It changes the eyebrow and the mark here, not how the
  // drill is opened.
  const decides = screenOrdinal === gatingScreen;
  // The store is read at the moment of the click, so this slide does not render again when the
  // practice state changes. The two ordinals go along to say which drill the run belongs to.
  const practise = () =>
    useAcademyPractice
      .getState()
      .open({ kind: "lesson", lessonOrdinal, screenOrdinal, body, label, layout });
  // Until the drill is passed the button is the solid one and gets the focus ref; afterwards it
  // turns to an outline, offers another go and no longer asks for focus. The status role lets
  // screen readers announce a changed result.
  return (
    <Slide
      wide
      accent={accent}
      eyebrow={`${screenOrdinal} · ${kind}${decides ? " · decides the lesson" : ""}`}
      headline={label}
      standfirst={note}
      mark={decides ? "star" : "sparkle"}
    >
      <div className="flex flex-col items-start gap-3">
        {deck.length > 0 && (
          <ul aria-label="What this drills" className="mb-1 flex flex-wrap gap-2">
            {deck.map((chunk) => {
              // A chunk takes the colour of its first character's finger, so "fj" is tinted for f
              // alone. An empty chunk or a character missing from the layout gets the muted
              // background.
              const finger = fingerForCharSafe(chunk.charAt(0), layout);
              return (
                <li
                  key={chunk}
                  className={`rounded-md px-2.5 py-1 font-mono text-sm ${finger ? FINGER_TINT[finger] : "bg-muted"}`}
                >
                  {chunk}
                </li>
              );
            })}
          </ul>
        )}
        <pre className="@5xl:text-lg w-full overflow-x-auto rounded-xl bg-[#1a1a1a] dark:bg-black/45 px-6 py-5 font-mono text-[#f2f3f5] text-base leading-relaxed [@media(max-height:860px)]:py-3.5 [@media(max-height:860px)]:leading-normal">
          {body}
        </pre>
        <div className="[@media(min-height:480px)]:sticky bottom-15 flex w-full flex-wrap items-center gap-5 bg-card py-3">
          <Button
            ref={isPassed ? undefined : takeFocus}
            size="lg"
            variant={isPassed ? "outline" : "default"}
            analyticsId={AnalyticsControl.AcademyLessonPractice}
            onClick={practise}
          >
            <Icon name="play" size="sm" />
            {isPassed ? "Practice again" : "Practice"}
          </Button>
          <p role="status" className="text-muted-foreground">
            <AttemptStatus lessonOrdinal={lessonOrdinal} screenOrdinal={screenOrdinal} />
          </p>
        </div>
      </div>
    </Slide>
  );
}
