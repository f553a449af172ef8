/*
 * Draws the part of a slide that backs up its headline. The kind of the body picks the layout, and
 * narrowing on it gives each layout exactly the fields of its own variant. Statements and myths
 * share one bullet list, and myths and timelines share one tinted box. Nothing here holds state,
 * so the output follows from the body alone.
 */
import { cn, signal, tint } from "@quillfield/design-system";
import type { ReactNode } from "react";
import { HandsMap } from "../figures/hands-map";
import { KeyboardMap } from "../figures/keyboard-map";
import { PostureDiagram } from "../figures/posture/posture-diagram";
import { PostureLegend } from "../figures/posture/posture-legend";
import { Pill } from "../look/pill";
import type { SlideBody } from "../theory/book-types";
import { StatGrid } from "../theory/stat-grid";

/**
 * Picks one variant out of the union by its kind, so that BodyOf<"timeline"> has rows and a kicker
 * but no myth.
 */
type BodyOf<Kind extends SlideBody["kind"]> = Extract<SlideBody, { kind: Kind }>;

/** What a slide has to show for its headline. */
export function SlideEvidence({ body }: { body: SlideBody }) {
  switch (body.kind) {
    case "statement":
      return <Statement body={body} />;
    // The grid wants a colour where the book names a signal. An accent of amber is taken out of
    // the stat and comes back as the color signal.amber.
    case "stats":
      return (
        <StatGrid
          stats={body.stats.map(({ accent, ...stat }) => ({ ...stat, color: signal[accent] }))}
        />
      );
    case "myth":
      return <Myth body={body} />;
    case "hero":
      return (
        <div className="flex flex-col gap-4">
          <p className="font-display font-extrabold @3xl:text-9xl text-8xl text-signal-emerald leading-none tracking-tight">
            {body.value}
          </p>
          <p className="max-w-[34ch] text-balance font-bold text-2xl leading-snug">
            {body.caption}
          </p>
          {body.footnote && (
            <p className="max-w-[52ch] text-muted-foreground leading-relaxed">{body.footnote}</p>
          )}
        </div>
      );
    case "timeline":
      return <Milestones body={body} />;
    case "figure":
      return <Figure body={body} />;
    default:
      // Stops at a kind that has no case instead of leaving a blank slide. The body is cut to 120
      // characters to keep the message short.
      throw new Error(`unrenderable slide body: ${JSON.stringify(body).slice(0, 120)}`);
  }
}

/**
 * The rejected claims are optional. A missing list becomes an empty one, and an empty one drops
 * its heading as well.
 */
function Statement({ body: { lines, struck = [] } }: { body: BodyOf<"statement"> }) {
  return (
    <div className="flex flex-col gap-8">
      <Points points={lines} className="gap-4 font-bold @3xl:text-2xl text-xl leading-snug" />
      {struck.length > 0 && (
        <div className="flex flex-col gap-3">
          <p className="font-bold text-muted-foreground text-xs uppercase tracking-[0.14em]">
            What it does not say
          </p>
          <ul className="flex flex-wrap gap-2">
            {struck.map((claim) => (
              <li key={claim} className="rounded-full border px-3.5 py-1.5 text-muted-foreground">
                <s>{claim}</s>
              </li>
            ))}
          </ul>
        </div>
      )}
    </div>
  );
}

/**
 * The caller sets the text size, and the dot's top margin is in em, so it stays level with the
 * first line at either size. The texts are the keys and must differ within a list.
 */
function Points({ points, className }: { points: readonly string[]; className: string }) {
  return (
    <ul className={cn("flex flex-col", className)}>
      {points.map((point) => (
        <li key={point} className="flex gap-3">
          <span
            aria-hidden="true"
            className="mt-[0.5em] size-2 shrink-0 rounded-full bg-signal-emerald"
          />
          <span className="text-pretty">{point}</span>
        </li>
      ))}
    </ul>
  );
}

/**
 * Sets the struck-out claim against the verdict, and puts the reasons underneath.
 */
function Myth({ body: { myth, verdict, points } }: { body: BodyOf<"myth"> }) {
  return (
    <div className="flex flex-col gap-6">
      <div className="flex flex-col items-start gap-3">
        <span className="rounded-full bg-muted px-3 py-1 font-bold text-[11px] text-muted-foreground uppercase leading-none tracking-[0.14em]">
          The claim
        </span>
        <p className="text-muted-foreground text-xl leading-snug">
          <s>{myth}</s>
        </p>
      </div>
      <Callout color={signal.emerald} label="The truth">
        <p className="text-balance font-extrabold text-2xl leading-snug">{verdict}</p>
      </Callout>
      <Points points={points} className="gap-3 leading-relaxed" />
    </div>
  );
}

interface CalloutProps {
  color: string;
  label: string;
  children: ReactNode;
}

/**
 * One colour gives the whole box its look: a light tint behind, the same colour at 40% for the
 * border, and the full colour for the label.
 */
function Callout({ color, label, children }: CalloutProps) {
  return (
    <div
      className="flex flex-col items-start gap-3 rounded-xl border p-6"
      style={{
        backgroundColor: tint(color, 16),
        borderColor: `color-mix(in srgb, ${color} 40%, transparent)`,
      }}
    >
      <Pill color={color} className="px-3">
        {label}
      </Pill>
      {children}
    </div>
  );
}

/**
 * Each row draws its own piece of the line, down to the next dot, and the last row hides its
 * piece, so three milestones have two pieces. The offsets depend on each other: the line runs
 * 0.375rem past its row, which is the top margin of the next dot. It starts 0.3125rem in and is
 * 0.125rem wide, so its middle lies at 0.375rem, the middle of the 0.75rem dot.
 */
function Milestones({ body: { rows, kicker } }: { body: BodyOf<"timeline"> }) {
  return (
    <div className="flex flex-col gap-6">
      <ol className="flex flex-col">
        {rows.map(({ milestone, when, feel }) => (
          <li key={milestone} className="group relative flex gap-5 pb-6 last:pb-0">
            <span
              aria-hidden="true"
              className="absolute start-1.25 top-4 bottom-[-0.375rem] w-0.5 bg-signal-blue/50 group-last:hidden"
            />
            <span
              aria-hidden="true"
              className="relative mt-1.5 size-3 shrink-0 rounded-full bg-signal-blue"
            />
            <div>
              <p className="font-bold text-lg leading-snug">
                {milestone}
                <span className="ms-3 font-normal text-muted-foreground text-sm tabular-nums">
                  {when}
                </span>
              </p>
              <p className="mt-1 text-muted-foreground leading-relaxed">{feel}</p>
            </div>
          </li>
        ))}
      </ol>
      {kicker && (
        <Callout color={signal.orange} label="Caution">
          <p className="font-semibold leading-relaxed">{kicker}</p>
        </Callout>
      )}
    </div>
  );
}

/**
 * The record is typed over the figure names, so a new figure does not compile until it has a title
 * here.
 */
const FIGURE_TITLE: Readonly<Record<BodyOf<"figure">["figure"], string>> = {
  posture: "Seated typing posture with measurements",
  hands: "Hand and finger colour map",
  keyboard: "Complete QWERTY finger map",
};

function Figure({ body: { figure, caption } }: { body: BodyOf<"figure"> }) {
  // A caption serves as the title of the drawing too; the general title steps in when there is
  // none.
  const title = caption ?? FIGURE_TITLE[figure];
  return (
    <figure className="flex flex-col gap-3">
      {figure === "posture" && <PostureDiagram title={title} />}
      {figure === "hands" && <HandsMap title={title} />}
      {figure === "keyboard" && <KeyboardMap title={title} />}
      {caption && <figcaption className="text-muted-foreground text-sm">{caption}</figcaption>}
      {figure === "posture" && <PostureLegend />}
    </figure>
  );
}
