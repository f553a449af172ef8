/*
 * Builds the opening slide of a lesson from its list of new keys. Each token is resolved once for
 * the learner's layout, and the result feeds the standfirst, the list of keycaps and the drawn
 * keyboard alike. Keys that type a character and control keys take different ways to the keyboard:
 * the former as the next character, the latter as a map of cap ids.
 */
import { cn } from "@quillfield/design-system";
import type { KeyboardLayout } from "@quillfield/engine";
import { FINGER_TINT, LiveKeyboard } from "@quillfield/typing-ui";
import type { CourseLesson } from "../course/course-types";
import { QwertyNote } from "../look/qwerty-note";
import { Slide } from "../runner/slide";
import { briefStandfirst, fingerLabel, newKeyOf } from "./new-keys";

interface LessonBriefProps {
  lesson: CourseLesson;
  accent: string;
  layout: KeyboardLayout;
}

/** What a lesson is about: its new keys, and the fingers that type them. */
export function LessonBrief({ lesson, accent, layout }: LessonBriefProps) {
  const { ordinal, stage, title, minutes, newKeys } = lesson;
  const keys = newKeys.map((token) => newKeyOf(token, layout));
  // Only the first key can be shown as the next character, in lower case, so F is passed as "f".
  // If the first key has a cap id, or the lesson brings no keys, null is passed instead.
  const first = keys[0];
  // Keeps the keys that have both a cap id and a finger: RSHIFT becomes "shift-right" with
  // "right_pinky", while F has no cap id and drops out.
  const controlKeys = new Map(
    keys.flatMap(({ capId, finger }) => (capId && finger ? [[capId, finger] as const] : [])),
  );
  return (
    <Slide
      accent={accent}
      eyebrow={`Stage ${stage} · Lesson ${ordinal}`}
      headline={title}
      standfirst={briefStandfirst(keys.length, minutes)}
      mark="star"
      flourish="loop"
    >
      <div className="flex flex-col gap-8">
        {ordinal === 1 && <QwertyNote layout={layout} />}
        {keys.length > 0 && (
          <ul aria-label="New keys" className="flex flex-wrap gap-x-8 gap-y-4">
            {keys.map(({ label, finger, capId }) => (
              <li key={capId ?? label} className="flex items-center gap-3">
                <span
                  className={cn(
                    "grid h-14 min-w-14 place-items-center rounded-xl px-3 font-bold font-mono",
                    label.length > 1 ? "text-lg" : "text-3xl",
                    finger ? FINGER_TINT[finger] : "bg-muted",
                  )}
                >
                  {label}
                </span>
                <span className="text-muted-foreground text-sm">{fingerLabel(finger)}</span>
              </li>
            ))}
          </ul>
        )}
        <div aria-hidden="true">
          <LiveKeyboard
            layout={layout}
            nextChar={first && !first.capId ? first.label.toLowerCase() : null}
            controlKeys={controlKeys}
            lastPress={null}
          />
        </div>
      </div>
    </Slide>
  );
}
