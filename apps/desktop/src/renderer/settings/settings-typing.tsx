/*
 * Renders the typing preferences, with rows that come and go according to the typing mode and the
 * way errors are handled. The parent reads those two values to decide which blocks appear, while
 * the rows themselves read and write the preferences store under a `prefKey`. No values are passed
 * between the rows: choosing a mode updates the store, and that renders the parent again with
 * another set of rows. Hiding a row doesn't touch its stored preference.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { type TypingPreferences, usePreferences } from "@quillfield/app-state";
import { KEYBOARD_LAYOUTS, LAYOUT_NAMES } from "@quillfield/engine";
import { quickRestartLabel } from "@quillfield/typing-ui";
import { SettingGroup, SettingRow, ToggleRow } from "./setting-row";
import { type Option, SettingSelect } from "./setting-select";
import { SettingSlider } from "./setting-slider";

/**
 * The choices that apply in both typing modes.
 */
const TYPO_OPTIONS: readonly Option<TypingPreferences["indicateTypos"]>[] = [
  { value: "off", label: "Off" },
  { value: "replace", label: "Replace" },
];
/**
 * Adds "On", which is offered in typewriter mode only. `as const` keeps its value the literal
 * "on"; widened to `string` it would no longer match the preference type. Being module constants,
 * both lists keep their identity between renders.
 */
const TYPO_OPTIONS_TYPEWRITER = [...TYPO_OPTIONS, { value: "on", label: "On" } as const];

export function SettingsTyping() {
  const typingMode = usePreferences((state) => state.typingMode);
  // Needed here for the typo row. With "letter" a wrong key is refused, so no typo is left to draw
  // and the row is hidden. Typewriter mode ignores this setting: "typewriter" with "letter" still
  // shows the row, while "stop" with "letter" doesn't.
  const stopOnError = usePreferences((state) => state.stopOnError);
  return (
    <>
      <SettingRow
        label="Keyboard layout"
        description="The on-screen keyboard, session replays and every new typing session use this layout."
      >
        <SettingSelect
          prefKey="keyboardLayout"
          options={KEYBOARD_LAYOUTS.map((value) => ({ value, label: LAYOUT_NAMES[value] }))}
          analyticsId={AnalyticsControl.SettingsTypingKeyboardLayout}
        />
      </SettingRow>
      <SettingRow
        label="Typing mode"
        description="Stop & correct lets you go back and fix mistakes with backspace; typewriter moves forward past them and disables backspace entirely."
      >
        <SettingSelect
          prefKey="typingMode"
          options={[
            { value: "stop", label: "Stop & correct" },
            { value: "typewriter", label: "Typewriter" },
          ]}
          analyticsId={AnalyticsControl.SettingsTypingMode}
        />
      </SettingRow>
      {typingMode === "stop" && <StopOptions />}
      {(typingMode === "typewriter" || stopOnError !== "letter") && <TypoRow />}
      <SettingRow
        label="Quick restart"
        description="Press this shortcut during a session to instantly restart it. Ignored in Compete competitions, league throwdowns and Roadmap practice — those runs are controlled attempts you restart from the screen that launched them."
      >
        <SettingSelect
          prefKey="quickRestart"
          options={[
            { value: "off", label: "Off" },
            { value: "shift-mod-enter", label: quickRestartLabel("shift-mod-enter") ?? "" },
          ]}
          analyticsId={AnalyticsControl.SettingsTypingQuickRestart}
        />
      </SettingRow>
      <ReadingOptions />
      <PreferenceToggle
        label="Fullscreen typing"
        description="Automatically enter fullscreen when a typing session starts."
        prefKey="typingAutoFullscreen"
        analyticsId={AnalyticsControl.SettingsTypingAutoFullscreen}
      />
      <PreferenceToggle
        label="On-screen keyboard"
        description="Show a keyboard guide during a session, with finger colours and the next key highlighted."
        prefKey="showOnScreenKeyboard"
        analyticsId={AnalyticsControl.SettingsTypingOnScreenKeyboard}
      />
      <PreferenceToggle
        label="Sync replays"
        description="Upload your session replays to the cloud so you can watch them back on the web and other devices."
        prefKey="replaySyncEnabled"
        analyticsId={AnalyticsControl.SettingsTypingSyncReplays}
      />
    </>
  );
}

/**
 * Rendered in "stop" mode only. Its nested toggle for extra letters appears just for "off", the
 * one choice where typing carries on past a mistake; "wait" holds the caret and "letter" refuses
 * the key, so wrong letters can't pile up after a word.
 */
function StopOptions() {
  const stopOnError = usePreferences((state) => state.stopOnError);
  return (
    <SettingGroup label="Stop & correct options">
      <SettingRow
        label="On a wrong letter"
        description="Mark and move on flags the letter red and carries on, so wrong letters build up and you backspace to fix them. Mark and wait flags it red and holds the caret there until you fix it. Refuse it rejects the keypress outright, so there is nothing left to correct."
      >
        <SettingSelect
          prefKey="stopOnError"
          options={[
            { value: "off", label: "Mark and move on" },
            { value: "wait", label: "Mark and wait" },
            { value: "letter", label: "Refuse it" },
          ]}
          analyticsId={AnalyticsControl.SettingsTypingStopOnError}
        />
      </SettingRow>
      {stopOnError === "off" && (
        <SettingGroup>
          <PreferenceToggle
            label="Block extra letters"
            description="Carrying on past the end of a word adds red letters after it, which count as errors until you delete them. Block them to have those keys refused instead."
            prefKey="hideExtraLetters"
            analyticsId={AnalyticsControl.SettingsTypingBlockExtraLetters}
          />
        </SettingGroup>
      )}
      <SettingRow
        label="Confidence mode"
        description="Block backspace from returning to a word you have already finished."
      >
        <SettingSelect
          prefKey="confidenceMode"
          options={[
            { value: "off", label: "Off" },
            { value: "on", label: "On" },
          ]}
          analyticsId={AnalyticsControl.SettingsTypingConfidenceMode}
        />
      </SettingRow>
    </SettingGroup>
  );
}

function TypoRow() {
  // Decides three things together: whether "On" is among the options, whether the description
  // explains it, and how a stored "on" is displayed. Someone who picks "On" in typewriter mode and
  // then changes to "stop" sees "Off", but the store keeps "on", so it is back when they return to
  // typewriter mode.
  const isTypewriter = usePreferences((state) => state.typingMode) === "typewriter";
  // Covers the two shared choices; the sentence about "On" is appended only where that option can
  // be picked.
  const description =
    "Off keeps the letter you should have typed, marked red. Replace swaps in the letter you actually typed.";
  return (
    <SettingRow
      label="Indicate typos"
      description={
        isTypewriter
          ? `${description} On keeps the correct letter and shows the one you typed small above it.`
          : description
      }
    >
      <SettingSelect
        prefKey="indicateTypos"
        options={isTypewriter ? TYPO_OPTIONS_TYPEWRITER : TYPO_OPTIONS}
        // A run that stops at errors draws "on" like "off".
        displayAs={isTypewriter ? undefined : { when: "on", show: "off" }}
        analyticsId={AnalyticsControl.SettingsTypingIndicateTypos}
      />
    </SettingRow>
  );
}

/**
 * Three sliders that store plain numbers; `format` only shapes the text shown. Two decimals suit
 * steps of 0.05 and 0.01 and hide floating-point residue: a scale of 1.05 reads "1.05×" and a
 * spacing of 0.1 reads "0.10em". The bounds limit what can be picked here and don't check a value
 * that is already stored.
 */
const ReadingOptions = () => (
  <>
    <SettingRow
      label="Text size"
      description="Scale the typing text up or down; it still adapts to the window width."
    >
      <SettingSlider
        prefKey="typingFontScale"
        min={0.8}
        max={1.4}
        step={0.05}
        format={(value) => `${value.toFixed(2)}×`}
        analyticsId={AnalyticsControl.SettingsTypingFontScale}
      />
    </SettingRow>
    <SettingRow label="Line spacing" description="Vertical space between lines of text.">
      <SettingSlider
        prefKey="typingLineHeight"
        min={1.3}
        max={2.2}
        step={0.05}
        format={(value) => value.toFixed(2)}
        analyticsId={AnalyticsControl.SettingsTypingLineHeight}
      />
    </SettingRow>
    <SettingRow label="Character spacing" description="Horizontal space between letters.">
      <SettingSlider
        prefKey="typingLetterSpacing"
        min={0}
        max={0.15}
        step={0.01}
        format={(value) => `${value.toFixed(2)}em`}
        analyticsId={AnalyticsControl.SettingsTypingLetterSpacing}
      />
    </SettingRow>
  </>
);

interface PreferenceToggleProps {
  label: string;
  description: string;
  /**
   * Limited to preferences that hold a boolean, because the value goes straight into `checked` and
   * the switch's new state straight into `set`. Another on/off preference has to be added to this
   * union before it can use the component.
   */
  prefKey:
    | "hideExtraLetters"
    | "typingAutoFullscreen"
    | "showOnScreenKeyboard"
    | "replaySyncEnabled";
  analyticsId: AnalyticsControl;
}

/**
 * Binds a toggle row to one preference, so callers give a key instead of a value and a handler.
 * The key is taken out of the props and not passed on to the row.
 */
function PreferenceToggle({ prefKey, ...props }: PreferenceToggleProps) {
  // Selects a single key, so by this subscription a change to another preference doesn't render
  // the toggle again.
  const checked = usePreferences((state) => state[prefKey]);
  const set = usePreferences((state) => state.set);
  // The spread comes last and would win over `checked` and `onChange`, but the props type admits
  // neither of them.
  return <ToggleRow checked={checked} onChange={(next) => set(prefKey, next)} {...props} />;
}
