/*
 * Draws two radio groups, one of theme cards and one of colour modes, and passes each choice to
 * the theme context. It holds no state of its own: what is checked comes from `useTheme`, and a
 * click calls a setter there, after which the new context value renders the groups again. Both
 * groups share one frame, which supplies the heading, the accessible name and description, and the
 * arrow-key handling. The entries and their order come from the shared lists of themes and modes.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { type ReactNode, useId } from "react";
import { cn } from "../cn";
import { FOCUS_RING } from "../controls/focus-ring";
import { Icon } from "../controls/icon";
import { handleRadioKeys } from "../controls/radio-keys";
import { COLOR_MODES, type ColorMode } from "./color-mode";
import { useTheme } from "./theme-provider";
import { THEMES, type Theme } from "./themes";

/**
 * Typed as a full record, so a mode added to `COLOR_MODES` fails to compile until it has a label
 * here.
 */
const MODE_LABELS: Record<ColorMode, string> = { light: "Light", dark: "Dark", system: "System" };

/** The picker of theme and colour mode. */
export function ThemeSwitcher({ className }: { className?: string }) {
  // Takes `mode` and not the resolved mode: while the page follows the system, System is the
  // checked radio and not Light or Dark.
  const { theme, mode, setTheme, setMode } = useTheme();
  // Within a group only the checked radio has tab index 0 and the others have -1, so Tab stops
  // once per group and arrow keys do the rest. A click isn't filtered by what is checked, so
  // choosing the current entry calls the setter again and stores it. Each mode's own name also
  // serves as its icon's name, so a new mode needs an icon as well.
  return (
    <div className={cn("flex flex-col gap-7", className)}>
      <Choice
        title="Theme"
        text="Choose the overall look and feel. Gold stays the brand accent in every theme."
        className="grid gap-3 sm:grid-cols-3"
      >
        {THEMES.map((entry) => (
          <ThemeCard
            key={entry.id}
            theme={entry}
            checked={entry.id === theme}
            onChoose={() => setTheme(entry.id)}
          />
        ))}
      </Choice>
      <Choice
        title="Appearance"
        text="Light, dark, or follow your operating system."
        className="inline-flex w-fit gap-1 rounded-lg bg-muted p-1"
      >
        {COLOR_MODES.map((entry) => (
          // biome-ignore lint/a11y/useSemanticElements: a radio input can't hold an icon and a label.
          <button
            key={entry}
            type="button"
            role="radio"
            aria-checked={entry === mode}
            tabIndex={entry === mode ? 0 : -1}
            data-analytics={AnalyticsControl.ThemeModeSelect}
            data-analytics-value={entry}
            onClick={() => setMode(entry)}
            className={cn(
              "inline-flex h-8 items-center gap-2 rounded-md px-3 font-medium text-muted-foreground text-sm transition-colors hover:text-foreground",
              "aria-checked:bg-background aria-checked:text-foreground aria-checked:shadow-sm dark:aria-checked:bg-input/45",
              FOCUS_RING,
            )}
          >
            <Icon name={entry} size={16} />
            {MODE_LABELS[entry]}
          </button>
        ))}
      </Choice>
    </div>
  );
}

interface ChoiceProps {
  title: string;
  text: string;
  className: string;
  children: ReactNode;
}

/**
 * Frames one group of radios. The key handler sits on the group and gets the events that bubble up
 * from the buttons, so the children have to be elements with the radio role. `className` lays out
 * the radios, not the section around them.
 */
function Choice({ title, text, className, children }: ChoiceProps) {
  // Unique to each instance, so the two groups on one page don't point at each other's text.
  const textId = useId();
  return (
    <section className="flex flex-col gap-4">
      <div className="flex flex-col gap-1">
        <h3 className="font-semibold text-base">{title}</h3>
        <p id={textId} className="text-muted-foreground text-sm">
          {text}
        </p>
      </div>
      <div
        role="radiogroup"
        aria-label={title}
        aria-describedby={textId}
        onKeyDown={handleRadioKeys}
        className={className}
      >
        {children}
      </div>
    </section>
  );
}

/**
 * The card doesn't know the current theme; its parent compares the ids and passes the result as
 * `checked`.
 */
interface ThemeCardProps {
  theme: Theme;
  checked: boolean;
  onChoose: () => void;
}

/**
 * One theme as a radio, with a small preview drawn from its swatch. The preview uses inline
 * colours because it must show the card's own theme while the page wears another; the border, ring
 * and check mark use the tokens of the current one.
 */
function ThemeCard({ theme, checked, onChoose }: ThemeCardProps) {
  // Ties the description to the button. The label alone is the accessible name, so the radio is
  // announced as "Goldsmith" with the longer text as its description.
  const descriptionId = useId();
  // The parts inside are spans, since a button may hold only phrasing content. The check mark is
  // placed against the button's corner, which is why the button is `relative`.
  return (
    // biome-ignore lint/a11y/useSemanticElements: a radio input can't hold a swatch and two texts.
    <button
      type="button"
      role="radio"
      aria-checked={checked}
      aria-label={theme.label}
      aria-describedby={descriptionId}
      tabIndex={checked ? 0 : -1}
      data-analytics={AnalyticsControl.ThemeSelect}
      data-analytics-value={theme.id}
      onClick={onChoose}
      className={cn(
        "group relative flex flex-col gap-3 rounded-lg border bg-card p-3 text-start transition-[border-color,background-color,box-shadow] duration-fast ease-standard hover:bg-accent/40",
        "aria-checked:border-primary aria-checked:ring-1 aria-checked:ring-primary",
        FOCUS_RING,
      )}
    >
      <span
        className="flex h-12 w-full items-center gap-3 rounded-md px-3"
        style={{ backgroundColor: theme.swatch.surface }}
      >
        <span
          className="size-6 shrink-0 rounded-full"
          style={{ backgroundColor: theme.swatch.primary }}
        />
        <span className="flex flex-1 flex-col gap-1.5">
          <span className="h-1.5 w-4/5 rounded-full bg-white/30" />
          <span className="h-1.5 w-1/2 rounded-full bg-white/20" />
        </span>
      </span>
      <span className="flex flex-col gap-1">
        <span className="font-medium text-sm">{theme.label}</span>
        <span id={descriptionId} className="text-muted-foreground text-xs leading-relaxed">
          {theme.description}
        </span>
      </span>
      {checked && (
        <span className="absolute -end-2 -top-2 inline-flex size-5 items-center justify-center rounded-full bg-primary text-primary-foreground shadow-sm">
          <Icon name="check" size={12} strokeWidth={3} />
        </span>
      )}
    </button>
  );
}
