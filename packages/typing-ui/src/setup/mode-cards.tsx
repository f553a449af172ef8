/*
 * Lays out the typing modes as a grid of toggle buttons that appear one after the other. The
 * selection belongs to the caller: a click reports the mode through onSelect, and the card changes
 * its look once the new selected value comes back. Labels, icons and colours are looked up by mode
 * in the shared tables.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { cn, DURATION, EASE, FOCUS_RING, Icon, useReducedMotion } from "@quillfield/design-system";
import { motion } from "motion/react";
import { keepFocus } from "./keep-focus";
import { MODE_BORDER, MODE_TEXT, modeTint } from "./mode-colors";
import { MODE_META } from "./mode-meta";
import type { SetupMode } from "./setup-modes";

/** The columns of the cards on a wide screen, by the number of cards. */
export const MODE_COLS: Record<number, string> = {
  1: "@3xl:grid-cols-1",
  2: "@3xl:grid-cols-2",
  3: "@3xl:grid-cols-3",
  4: "@3xl:grid-cols-4",
  5: "@3xl:grid-cols-5",
  6: "@3xl:grid-cols-6",
};

/** In milliseconds. */
export const STAGGER_DELAY = [0, 45, 90, 135, 180, 225] as const;

/**
 * The delays repeat after the sixth item: index 7 gives 7 % 6 = 1 and so 45 ms.
 */
export const staggerDelay = (index: number): number =>
  STAGGER_DELAY[index % STAGGER_DELAY.length] ?? 0;

export interface ModeCardsProps {
  modes: readonly SetupMode[];
  selected: SetupMode;
  onSelect(mode: SetupMode): void;
}

export function ModeCards({ modes, selected, onSelect }: ModeCardsProps) {
  // With reduced motion, initial is false, which makes motion start at the final state instead of
  // fading and sliding in.
  const still = useReducedMotion();
  // A number of modes without an entry of its own falls back to six columns. The stagger is
  // divided by 1000 because motion counts in seconds, so the third card waits 0.09.
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset doesn't lay out as a grid everywhere
    <div
      role="group"
      aria-label="Typing mode"
      className={cn("grid grid-cols-3 gap-3", MODE_COLS[modes.length] ?? MODE_COLS[6])}
    >
      {modes.map((mode, index) => (
        <motion.div
          key={mode}
          initial={still ? false : { opacity: 0, y: 10 }}
          animate={{ opacity: 1, y: 0 }}
          transition={{
            duration: DURATION.slow,
            ease: EASE.entrance,
            delay: staggerDelay(index) / 1000,
          }}
        >
          <ModeCard mode={mode} isSelected={mode === selected} onSelect={onSelect} />
        </motion.div>
      ))}
    </div>
  );
}

interface ModeCardProps {
  mode: SetupMode;
  isSelected: boolean;
  onSelect(mode: SetupMode): void;
}

function ModeCard({ mode, isSelected, onSelect }: ModeCardProps) {
  const { label, sub, icon } = MODE_META[mode];
  // Preventing the default on mouse down stops the button from taking focus, yet the click still
  // fires. The tint is an inline style because it is computed from the mode's colour, while border
  // and text colour come as classes.
  return (
    <button
      type="button"
      aria-pressed={isSelected}
      data-analytics={AnalyticsControl.TypingSetupModeSelect}
      data-analytics-value={mode}
      className={cn(
        "flex w-full flex-col items-start gap-3 rounded-xl border p-4 text-start transition-colors",
        FOCUS_RING,
        isSelected
          ? MODE_BORDER[mode]
          : "bg-card text-muted-foreground hover:border-input hover:text-foreground",
      )}
      style={isSelected ? { backgroundColor: modeTint(mode, 10) } : undefined}
      onMouseDown={keepFocus}
      onClick={() => onSelect(mode)}
    >
      <Icon name={icon} className={cn(isSelected && MODE_TEXT[mode])} />
      <span className="flex w-full min-w-0 flex-col gap-0.5">
        <span className="font-semibold text-foreground text-sm leading-tight">{label}</span>
        <span className="truncate text-muted-foreground text-xs">{sub}</span>
      </span>
    </button>
  );
}
