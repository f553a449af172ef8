import { tint } from "@quillfield/design-system";
import type { RichText } from "./book-types";
import { Rich } from "./rich-text";
import { readClock, segments } from "./timeline-bands";

interface SessionTimelineProps {
  items: readonly { time: string; body: RichText; color: string }[];
}

/** A practice session: its bands in proportion, and what to do in each. */
export function SessionTimeline({ items }: SessionTimelineProps) {
  const bands = segments(items);
  return (
    <div className="flex flex-col gap-6">
      <div aria-hidden="true" className="flex flex-col gap-2">
        <div className="flex h-8 gap-px overflow-hidden rounded-lg">
          {bands.map(({ start, fraction }, at) => (
            <span
              key={start}
              className="min-w-0 basis-0"
              style={{ flexGrow: fraction, backgroundColor: items[at]?.color }}
            />
          ))}
        </div>
        <div className="flex justify-between font-mono text-muted-foreground text-xs tabular-nums">
          <span>{readClock(0)}</span>
          <span>{readClock(bands.at(-1)?.end ?? 0)}</span>
        </div>
      </div>
      <ol>
        {items.map(({ time, body, color }) => (
          <li key={time} className="group relative flex gap-4 pb-5 last:pb-0">
            <span
              aria-hidden="true"
              className="absolute top-4 -bottom-1 left-[5.5px] w-px group-last:hidden"
              style={{ backgroundColor: tint("var(--muted-foreground)", 45) }}
            />
            <span
              aria-hidden="true"
              className="relative mt-1.5 size-3 shrink-0 rounded-full border"
              style={{ backgroundColor: color, borderColor: tint("var(--muted-foreground)", 70) }}
            />
            <div className="flex min-w-0 @3xl:flex-row flex-col @3xl:gap-4 gap-0.5">
              <span className="w-28 shrink-0 font-bold font-mono text-sm leading-6 tabular-nums">
                {time}
              </span>
              <Rich
                as="div"
                html={body}
                className="text-muted-foreground leading-6 [&_strong]:text-foreground"
              />
            </div>
          </li>
        ))}
      </ol>
    </div>
  );
}
