/*
 * Draws a vertical loop of steps: an ordered list of tinted rows, a chevron between neighbours,
 * and a rail on the left that leads back to the top. The rail and the chevrons take their stroke
 * from the same constant, so they read as one line. The steps come in as props and nothing here
 * keeps state.
 */
import { tint } from "@quillfield/design-system";
import { NumberBadge } from "../look/number-badge";
import type { ReachStep } from "../theory/book-types";

/**
 * Shared by both line drawings below; changing it in one place keeps the rail and the chevrons
 * matched.
 */
const RULE = tint("var(--muted-foreground)", 45);

/** The motion of every key press: its beats from top to bottom, and the way back to the first. */
export function ReachCycle({ steps }: { steps: readonly ReachStep[] }) {
  return (
    <div className="flex flex-col gap-3">
      <div className="relative ml-8">
        <ReturnRail />
        <ol>
          {steps.map(({ n, title, body, color }, at) => (
            <li key={n}>
              {at > 0 && <Chevron />}
              <div
                className="flex flex-wrap items-baseline gap-x-3 gap-y-1 rounded-xl px-4 py-3"
                style={{ backgroundColor: tint(color, 14) }}
              >
                <NumberBadge n={n} color={color} />
                <span className="@3xl:w-24 font-extrabold text-lg">{title}</span>
                <span className="@3xl:w-auto w-full @3xl:flex-1 text-muted-foreground">{body}</span>
              </div>
            </li>
          ))}
        </ol>
      </div>
      <p className="ml-8 text-muted-foreground text-sm italic">
        …and back to beat one, before the next key.
      </p>
    </div>
  );
}

/**
 * Fills the left margin that the list's wrapper leaves free: the wrapper has ml-8 and the rail
 * sits at -left-8, so the two must change together. The arrowhead is centred on the top border:
 * half its 11px height plus half the 1.6px border is 5.5 + 0.8 = 6.3, hence -top-[6.3px].
 */
function ReturnRail() {
  return (
    <span
      aria-hidden="true"
      className="pointer-events-none absolute top-6 bottom-6 -left-8 w-[1.375rem] rounded-l-lg border-[1.6px] border-r-0"
      style={{ borderColor: RULE }}
    >
      <svg
        viewBox="0 0 11 11"
        fill="none"
        className="absolute -top-[6.3px] -right-1.5 size-[11px]"
        aria-hidden="true"
      >
        <path
          d="M 5 1.5 L 9.5 5.5 L 5 9.5"
          stroke={RULE}
          strokeWidth={1.6}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </svg>
    </span>
  );
}

/**
 * Rendered inside the item that follows it, from the second one on, so three steps get two
 * chevrons.
 */
function Chevron() {
  return (
    <svg
      viewBox="0 0 14 8"
      fill="none"
      className="mx-auto my-1.5 block h-2 w-3.5"
      aria-hidden="true"
    >
      <path
        d="M 1 1 L 7 7 L 13 1"
        stroke={RULE}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  );
}
