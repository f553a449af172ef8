/*
 * Shows a finished run from the typing store: the headline figures, smaller tiles, the analysis
 * panels, an optional review and a bar of next steps. The buttons call the store's own restart,
 * repeat and backToSetup, and Enter does the same as the next-test button. Which steps are offered
 * depends on the run's mode and on whether it is locked. The section scrolls by itself and takes
 * the focus when it mounts, so the keyboard works on it straight away.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, SectionCard } from "@quillfield/design-system";
import { formatPercent, formatWpm, type SessionAnalysis } from "@quillfield/engine";
import { toLocalDay } from "@quillfield/validators/sessions";
import { type KeyboardEvent, type ReactNode, useId } from "react";
import { type CharHeatmap, hasMissedKey } from "../keyboard/cap-cells";
import { KeyboardHeatmap } from "../keyboard/keyboard-heatmap";
import { DownloadPdfButton } from "../report/download-pdf-button";
import { AiReviewSection } from "../review/ai-review-panel";
import type { RunTarget } from "../session/live-stats";
import { isControlledRun } from "../store/mode-variant";
import { useTyping } from "../store/typing-store-context";
import { SpeedChart } from "./speed-chart";
import { useNextTestKey } from "./use-next-test-key";
import { WeaknessList } from "./weakness-list";

interface ResultsViewProps {
  /**
   * The goal that speed and accuracy are formatted against, so that rounding doesn't show a missed
   * goal as met: 29.6 reads 29 towards 30. Without one, they round as usual.
   */
  target?: RunTarget | undefined;
  /** What the run's host offers next, before everything else. */
  actions?: ReactNode;
}

/** What a finished run came to, and what to do next. */
export function ResultsView({ target, actions }: ResultsViewProps) {
  const result = useTyping((state) => state.result);
  const breakdown = useTyping((state) => state.breakdown);
  const analysis = useTyping((state) => state.analysis);
  const textLabel = useTyping((state) => state.textLabel);
  const mode = useTyping((state) => state.config.mode);
  const locked = useTyping((state) => state.locked);
  const quickRestart = useTyping((state) => state.prefs.quickRestart);
  const restart = useTyping((state) => state.restart);
  const repeat = useTyping((state) => state.repeat);
  const backToSetup = useTyping((state) => state.backToSetup);
  const sessionId = useTyping((state) => state.sessionId);
  const sessionReview = useTyping((state) => state.sessionReview);
  const headingId = useId();
  // Decides on three things together: the Enter key, the next-test button and the hint below it.
  // Repeat and the change of mode have conditions of their own: Repeat goes only for a locked
  // challenge, the change of mode for any locked run. A locked drill is therefore left with
  // Repeat, and the download if there is an analysis.
  const isControlled = isControlledRun(mode, locked);
  // Has to stay above the early return, like the other hooks: React needs the same hooks in the
  // same order on every render, and the result may be missing on one and there on the next.
  useNextTestKey({ isEnabled: !isControlled, quickRestart, onNext: () => void restart() });

  if (!result || !breakdown) return null;
  // A text's own label wins over the mode. The tile and the PDF's figures both take it from here.
  const label = textLabel ?? result.mode;
  const { correct, incorrect, extra, uncorrected } = breakdown;
  // The order must match the caption under the tiles: 120 correct, 3 incorrect, 1 extra and 2
  // uncorrected read "120/3/1/2".
  const characters = [correct, incorrect, extra, uncorrected].join("/");
  // Only null, a run without a consistency figure, becomes a dash. A consistency of 0 is still
  // printed as a percentage.
  const consistency = result.consistency === null ? "—" : `${formatPercent(result.consistency)}%`;

  // With a tabIndex of -1, the section can be focused from code without becoming a tab stop.
  // takeFocus is defined outside the component, so React sees the same ref on each render and
  // calls it on mounting only; an inline function would pull the focus back from a button at every
  // update. The hidden heading names the section and uses the same rounding as the headline
  // figures, so both give the same numbers. The review needs a session id as well as a port, and
  // is left out after an assessment.
  return (
    <section
      ref={takeFocus}
      aria-labelledby={headingId}
      tabIndex={-1}
      className="relative flex min-h-0 flex-1 flex-col overflow-y-auto px-6 outline-none"
      onKeyDown={keepInPlace}
    >
      <h2 id={headingId} className="sr-only">
        Results: {formatWpm(result.wpm_net, target?.wpm)} wpm,{" "}
        {formatPercent(result.accuracy, target?.accuracy)}% accuracy
      </h2>
      <div className="m-auto flex w-full max-w-5xl flex-col items-center gap-8 pt-10 pb-8">
        <dl className="flex flex-wrap justify-center gap-x-16 gap-y-4 text-center">
          <Headline
            label="wpm"
            value={formatWpm(result.wpm_net, target?.wpm)}
            className="text-primary"
          />
          <Headline
            label="accuracy"
            value={`${formatPercent(result.accuracy, target?.accuracy)}%`}
          />
        </dl>
        <div className="flex flex-col items-center gap-3">
          <dl className="flex flex-wrap justify-center gap-x-10 gap-y-4">
            <Tile label="raw" value={formatWpm(result.wpm_gross)} />
            <Tile label="consistency" value={consistency} />
            <Tile label="time" value={`${result.duration_seconds}s`} />
            <Tile label="mode" value={label} />
            <Tile label="characters" value={characters} />
          </dl>
          <p className="text-muted-foreground text-xs">
            characters: correct / incorrect / extra / uncorrected
          </p>
        </div>

        {analysis && <Panels analysis={analysis} layout={result.keyboard_layout} />}

        {sessionId !== null && sessionReview && mode !== "assessment" && (
          <div className="w-full">
            <AiReviewSection port={sessionReview} sessionId={sessionId} />
          </div>
        )}
      </div>

      <div className="-mx-6 before:-top-8 sticky bottom-0 flex flex-col items-center gap-2 border-t bg-background px-6 pt-3 pb-4 [@media(max-height:480px)]:py-2 before:pointer-events-none before:absolute before:inset-x-0 before:mt-[-1px] before:h-8 before:bg-linear-to-t before:from-background">
        <div className="flex flex-wrap justify-center gap-2">
          {actions}
          {!isControlled && (
            <Button analyticsId={AnalyticsControl.TypingResultsNext} onClick={() => void restart()}>
              Next test
            </Button>
          )}
          {!(locked && mode === "challenge") && (
            <Button
              variant="outline"
              analyticsId={AnalyticsControl.TypingResultsRepeat}
              onClick={() => void repeat()}
            >
              Repeat
            </Button>
          )}
          {!locked && (
            <Button
              variant="ghost"
              analyticsId={AnalyticsControl.TypingResultsChangeMode}
              onClick={backToSetup}
            >
              Change mode
            </Button>
          )}
          {analysis && (
            <DownloadPdfButton
              analysis={analysis}
              meta={{
                wpm: result.wpm_net,
                accuracy: result.accuracy,
                mode: label,
                dateLabel: toLocalDay(new Date()),
                rawWpm: result.wpm_gross,
                consistency: result.consistency,
                durationSeconds: result.duration_seconds,
                characters: breakdown,
              }}
            />
          )}
        </div>
        {!isControlled && (
          <p className="text-muted-foreground text-xs [@media(max-height:480px)]:sr-only">
            Enter for the next test
          </p>
        )}
      </div>
    </section>
  );
}

/** The typing input has gone with its focus: from here, the keyboard scrolls the results. */
const takeFocus = (scroller: HTMLElement | null) => scroller?.focus({ preventScroll: true });

/** Whoever types on for a moment after the end would scroll with every space. */
function keepInPlace(event: KeyboardEvent) {
  // Acts only when the section itself has the focus. A space on a button inside bubbles up to here
  // as well, and preventing it would stop the button from being pressed. Other keys, such as
  // PageDown, go on scrolling.
  if (event.key === " " && event.target === event.currentTarget) event.preventDefault();
}

interface FigureProps {
  label: string;
  value: string;
  className?: string;
}

/**
 * The term comes first in the markup, as a description list wants it, and the reversed column puts
 * the figure above it on screen. The empty default keeps the word "undefined" out of the class
 * names.
 */
function Headline({ label, value, className = "" }: FigureProps) {
  return (
    <div className="flex flex-col-reverse gap-1">
      <dt className="font-medium text-muted-foreground text-xs uppercase tracking-[0.14em]">
        {label}
      </dt>
      <dd
        className={`font-display font-extrabold text-7xl tabular-nums leading-none tracking-tight ${className}`}
      >
        {value}
      </dd>
    </div>
  );
}

function Tile({ label, value }: FigureProps) {
  return (
    <div className="text-center">
      <dt className="font-medium text-[11px] text-muted-foreground uppercase tracking-wider">
        {label}
      </dt>
      <dd className="mt-1 font-mono text-lg">{value}</dd>
    </div>
  );
}

interface PanelsProps {
  analysis: SessionAnalysis;
  /**
   * Taken from the heatmap's own props, so the two types can't drift apart.
   */
  layout: Parameters<typeof KeyboardHeatmap>[0]["layout"];
}

/**
 * Lays out what the analysis holds: speed, heatmap, then the three weakness lists, with keys and
 * bindings side by side from the medium breakpoint up. It is rendered only when there is an
 * analysis.
 */
function Panels({ analysis, layout }: PanelsProps) {
  // The cast changes the type alone, nothing is converted. hasMissedKey must get the same heatmap
  // and layout as the keyboard drawn below, since its answer sets how that one is scaled.
  const heatmap = analysis.heatmap as CharHeatmap;
  return (
    <div className="grid w-full gap-4">
      <SectionCard title="Speed over time">
        <SpeedChart series={analysis.series} />
      </SectionCard>
      <SectionCard title="Keyboard heatmap">
        <KeyboardHeatmap
          heatmap={heatmap}
          layout={layout}
          renormalize={hasMissedKey(heatmap, layout)}
        />
      </SectionCard>
      <div className="grid gap-4 md:grid-cols-2">
        <WeaknessList
          title="Weakest keys"
          subtitle="Slowest & least accurate"
          entries={analysis.weakKeys}
        />
        <WeaknessList
          title="Weakest key-bindings"
          subtitle="Two-key transitions"
          entries={analysis.weakBigrams}
        />
      </div>
      <WeaknessList
        title="Weakest words"
        subtitle="Where you slowed or slipped"
        entries={analysis.weakWords}
      />
    </div>
  );
}
