/*
 * Lays out the warm-up while it is typed: live figures and countdown above, the input laid over
 * the passage, and key echo, hint and skip button below. The figures and the hint come from the
 * typing store, which the surrounding TypingStoreProvider has to supply. Each press also goes from
 * TypingInput to useKeyEcho, which only displays it and never changes the run.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { formatWpm } from "@quillfield/engine";
import {
  awaitedAfterRefusal,
  KEY_NOT_TAKEN,
  TypingInput,
  useTyping,
  useTypingStore,
} from "@quillfield/typing-ui";
import { useRef, useState } from "react";
import { KeycapButton } from "../parts/keycap-button";
import { Rise } from "../parts/rise";
import { ScreenBody, ScreenLabel, ScreenTitle } from "../parts/screen-text";
import { useOnboarding } from "../use-onboarding";
import { CountdownRing } from "./countdown-ring";
import { Passage } from "./passage";

/**
 * The launch preset, the title and the countdown ring share this number, so the run's length and
 * what the user is told change together.
 */
export const WARM_UP_SECONDS = 30;
/** A speed measured over less says nothing. */
const SPEED_FROM_MS = 1_000;
/** Tab and Enter lead to the button below, as on every other screen. */
const NAMED_KEYS = new Set(["Backspace"]);

export function WarmUpRun({ titleId }: { titleId: string }) {
  const input = useRef<HTMLInputElement>(null);
  // Accuracy can be null, which shows as a dash. The speed reads "0" up to and including 1000 ms
  // and is formatted from liveWpm after that.
  const { liveWpm, accuracy, elapsedMs } = useTyping((state) => state.live);
  const complete = useOnboarding((state) => state.complete);
  const { echo, show } = useKeyEcho();
  return (
    <div className="flex size-full flex-col justify-center gap-7 px-[72px] pb-10">
      <header className="flex items-end justify-between gap-8">
        <div className="flex flex-col gap-2.5">
          <Rise>
            <ScreenTitle id={titleId}>{WARM_UP_SECONDS} seconds. Go.</ScreenTitle>
          </Rise>
          <Rise delay={60}>
            <ScreenBody>
              A short passage to find your baseline. Your dashboard is built from this.
            </ScreenBody>
          </Rise>
        </div>
        <Rise delay={120} className="flex items-center gap-8">
          <LiveStat value={elapsedMs > SPEED_FROM_MS ? formatWpm(liveWpm) : "0"} label="WPM" />
          <LiveStat value={accuracy === null ? "—" : `${Math.round(accuracy)}%`} label="ACCURACY" />
          <CountdownRing seconds={WARM_UP_SECONDS} elapsedMs={elapsedMs} />
        </Rise>
      </header>
      <Rise
        delay={140}
        className="relative rounded-2xl border bg-card px-9 py-7 shadow-sm transition-[border-color] focus-within:border-ring"
      >
        <TypingInput
          ref={input}
          label="Warm-up typing area. Start typing to begin."
          className="inset-0 z-10 size-full cursor-text"
          namedKeys={NAMED_KEYS}
          onPress={show}
        />
        <Passage />
      </Rise>
      <footer className="flex items-center justify-between gap-8">
        <div className="flex items-center gap-4">
          {echo}
          <Hint />
        </div>
        <KeycapButton
          variant="outline"
          data-onboarding-skip
          analyticsId={AnalyticsControl.OnboardingWarmUpSkip}
          onClick={() => void complete()}
        >
          Skip to dashboard
        </KeycapButton>
      </footer>
    </div>
  );
}

/**
 * Takes finished text, so the caller chooses the placeholders. The fixed width and the tabular
 * digits keep the header from shifting as figures change.
 */
const LiveStat = ({ value, label }: { value: string; label: string }) => (
  <div className="w-24 text-end">
    <div className="font-display font-semibold text-4xl tabular-nums leading-none">{value}</div>
    <ScreenLabel className="mt-2">{label}</ScreenLabel>
  </div>
);

/**
 * The three conditions exclude each other, so one message shows at most. The paragraph itself
 * stays mounted, because a status region is announced when its content changes.
 */
function Hint() {
  const phase = useTyping((state) => state.phase);
  const errorMessage = useTyping((state) => state.errorMessage);
  const wasRefused = useTyping((state) => awaitedAfterRefusal(state) !== null);
  return (
    <p role="status" className="text-muted-foreground">
      {phase === "error" && errorMessage}
      {phase === "running" && (wasRefused ? KEY_NOT_TAKEN : "Keep going — Backspace fixes a slip.")}
      {phase !== "error" && phase !== "running" && "The clock starts on your first keystroke."}
    </p>
  );
}

/** A key that shows what was pressed last. */
function useKeyEcho() {
  // The store is read at the moment of each press and not subscribed to, so the echo sees the
  // current snapshot without rendering on each change.
  const store = useTypingStore();
  // Zero presses means no animation yet. After that the count's parity picks the animation, so
  // pressing the same key twice still pops twice.
  const [{ glyph, presses }, setPress] = useState({ glyph: "", presses: 0 });

  const show = (keyOrText: string) => {
    // With no snapshot the check below doesn't hold, and Backspace is echoed like other keys.
    // Overflow counts as something to take back even at caret 0.
    const { snapshot } = store.getState();
    const isBackspace = keyOrText === "Backspace";
    // At the start there is nothing to take back.
    if (isBackspace && snapshot?.caret === 0 && snapshot.overflow.length === 0) return;
    // Spreading splits by code point, so a character made of two UTF-16 units stays whole. Of a
    // longer text only the end is shown: "ab" gives "b", and an empty text gives an empty key.
    const last = isBackspace ? "⌫" : ([...keyOrText].at(-1) ?? "");
    setPress((press) => ({ glyph: last === " " ? "␣" : last, presses: press.presses + 1 }));
  };
  // Two animations by turns, so that the same one never has to start again.
  const pop = presses % 2 === 1 ? "echo-odd" : "echo-even";
  const echo = (
    <span
      aria-hidden="true"
      className={`keycap keycap-plain grid size-11 place-items-center rounded-[10px] font-typing text-lg [--keycap-depth:3px] ${presses > 0 ? pop : ""}`}
    >
      {glyph}
    </span>
  );
  return { echo, show };
}
