/*
 * Lays out the setup screen: the headline with its start button, the mode cards, the options of
 * the mode and, where the store has a port for them, the saved texts. The choices live in the
 * typing store, so the children write through configure and the view redraws from the config. The
 * mode shown is derived from the configured one and can differ from it, for a host may configure a
 * mode that has no card.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import {
  Button,
  DURATION,
  EASE,
  Icon,
  PageHero,
  Reveal,
  useReducedMotion,
} from "@quillfield/design-system";
import { motion } from "motion/react";
import { type ReactNode, useEffect, useId } from "react";
import { useTyping } from "../store/typing-store-context";
import { ModeCards } from "./mode-cards";
import { MODE_HEX, modeTint } from "./mode-colors";
import { MODE_META } from "./mode-meta";
import { ModeOptions } from "./mode-options";
import { SavedTexts } from "./saved-texts";
import { asSetupMode, isSetupMode, SETUP_MODES, type SetupMode } from "./setup-modes";
import { useCanStart } from "./use-can-start";
import { useEnterToStart } from "./use-enter-to-start";

/** Where a run is chosen. It stays while the run's text loads. */
export function SetupView({ modes = SETUP_MODES }: { modes?: readonly SetupMode[] }) {
  const config = useTyping((state) => state.config);
  const configure = useTyping((state) => state.configure);
  // Missing when the host supplies no port for custom texts; the saved texts are then left out
  // altogether.
  const customTexts = useTyping((state) => state.customTexts);
  // For display only. With word_count and quote on offer, a configured drill shows as word_count,
  // yet Start still runs the drill.
  const mode = asSetupMode(config.mode, modes);
  // A mode without a heading gets no options section. The section is keyed by mode, so a change of
  // mode mounts it anew and plays its entrance again.
  const { optionsHeading } = MODE_META[mode];
  useOfferedMode(modes);
  return (
    <div className="@container-size min-h-0 flex-1 overflow-y-auto [scrollbar-gutter:stable_both-edges]">
      {/* Set from the top, not centred: the cards stay under the pointer when the options change. */}
      <div className="@container mx-auto flex w-full max-w-4xl flex-col gap-5 px-6 pt-[max(4.5rem,calc(50cqh-19rem))] pb-10">
        <Headline mode={mode} />
        <ModeCards
          modes={modes}
          selected={mode}
          onSelect={(selected) => configure({ mode: selected })}
        />
        {optionsHeading && (
          <OptionsSection key={mode} heading={optionsHeading}>
            <ModeOptions mode={mode} />
          </OptionsSection>
        )}
        {customTexts && (
          <Reveal show={mode === "custom"}>
            <SavedTexts port={customTexts} />
          </Reveal>
        )}
        <p className="text-center text-muted-foreground text-sm">
          Enter to start · the timer begins on your first keystroke
        </p>
      </div>
    </div>
  );
}

/** Leaves a setup mode that is no longer offered. A mode of the host's own stays. */
function useOfferedMode(modes: readonly SetupMode[]): void {
  const phase = useTyping((state) => state.phase);
  const mode = useTyping((state) => state.config.mode);
  const configure = useTyping((state) => state.configure);
  const [first] = modes;
  // With word_count and quote on offer, code is withdrawn and drill is not: drill is no setup
  // mode, so its absence from the list means nothing.
  const isWithdrawn = isSetupMode(mode) && !modes.includes(mode);
  useEffect(() => {
    // Limited to the setup phase, so a run that loads or is under way keeps its mode. An empty
    // list has no first mode and changes nothing. Once configured, the first mode is on offer, so
    // the effect comes to rest.
    if (phase === "setup" && first && isWithdrawn) configure({ mode: first });
  }, [phase, first, isWithdrawn, configure]);
}

/**
 * Takes the mode that is shown, not the configured one, since the texts and colours are looked up
 * by setup mode.
 */
function Headline({ mode }: { mode: SetupMode }) {
  const config = useTyping((state) => state.config);
  const isLoading = useTyping((state) => state.phase === "loading");
  const start = useTyping((state) => state.start);
  const canStart = useCanStart();
  // The key and the button share one condition, so a loading run or an untypeable custom text
  // blocks both.
  useEnterToStart(canStart, start);
  // The headline is a function of the config and follows the options: word_count with 50 reads "50
  // words".
  const { headline, blurb, mark } = MODE_META[mode];
  return (
    <PageHero
      eyebrow="Warm up"
      title={<span className="text-4xl">{headline(config)}</span>}
      tint={modeTint(mode)}
      mark={mark}
      markColor={MODE_HEX[mode]}
      action={
        <Button
          size="lg"
          autoFocus
          disabled={!canStart}
          analyticsId={AnalyticsControl.TypingSetupStart}
          className="mt-3"
          onClick={() => void start()}
        >
          <Icon name="play" size="sm" />
          {isLoading ? "Preparing…" : "Start"}
        </Button>
      }
    >
      {blurb}
    </PageHero>
  );
}

function OptionsSection({ heading, children }: { heading: string; children: ReactNode }) {
  // With reduced motion, initial is false, which makes the section appear in its final state
  // without a fade or slide.
  const still = useReducedMotion();
  const headingId = useId();
  return (
    <motion.section
      aria-labelledby={headingId}
      initial={still ? false : { opacity: 0, y: 6 }}
      animate={{ opacity: 1, y: 0 }}
      transition={{ duration: DURATION.base, ease: EASE.entrance }}
      className="flex flex-col gap-3 rounded-xl border bg-card p-5"
    >
      <h3 id={headingId} className="font-semibold text-sm">
        {heading}
      </h3>
      {children}
    </motion.section>
  );
}
