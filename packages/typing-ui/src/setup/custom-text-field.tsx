/*
 * Shows the text area for the user's own text and, below it, notes on what the check found. The
 * text lives in the config: each edit goes out through configure, comes back as a prop and is
 * checked again during that render. The notes inform or ask for a removal, but the field itself
 * never alters or refuses what is typed.
 */
import { CONTROL_BASE, cn } from "@quillfield/design-system";
import { countOf, TYPING_TEXT_MAX_LENGTH } from "@quillfield/validators/text";
import { Fragment, useId } from "react";
import type { TypingActions } from "../store/typing-state";
import type { ModeConfig } from "../texts/mode-config";
import { checkCustomText, type UntypeableCharacter } from "./check-custom-text";

export interface CustomTextFieldProps {
  config: ModeConfig;
  configure: TypingActions["configure"];
}

/** The user's own text, with what will change in it and what stands in the way of typing it. */
export function CustomTextField({ config, configure }: CustomTextFieldProps) {
  const notesId = useId();
  const { customText, keyboardLayout } = config;
  // The check gets the raw text, so the field keeps showing what the user wrote while the notes
  // speak of its normalized form.
  const { fixCount, special, untypeable, isTooLongToSave } = checkCustomText(
    customText,
    keyboardLayout,
  );
  // The notes box stays mounted without notes, so that the text area's description always has a
  // target, and hides itself when empty. The counts are compared with 0 because React would draw a
  // bare 0, and the box would no longer be empty.
  return (
    <div className="flex flex-col gap-3">
      <textarea
        rows={5}
        aria-label="Your text"
        aria-invalid={untypeable.length > 0}
        aria-describedby={notesId}
        spellCheck={false}
        placeholder="Paste or write the text you want to practise..."
        className={cn(CONTROL_BASE, "block min-h-20 resize-y py-2.5 font-typing leading-relaxed")}
        value={customText}
        onChange={(event) => configure({ customText: event.target.value })}
      />
      {/* A text in another script names hundreds of characters: they scroll in a few lines. */}
      <div
        id={notesId}
        className="flex max-h-32 flex-col gap-1.5 overflow-y-auto break-words text-muted-foreground text-sm leading-relaxed empty:hidden"
      >
        {fixCount > 0 && (
          <p>
            {`${countOf(fixCount, "character")} will be normalized (curly quotes, dashes and similar).`}
          </p>
        )}
        {isTooLongToSave && (
          <p>
            {`Longer than ${TYPING_TEXT_MAX_LENGTH.toLocaleString("en")} characters: you can type this text, but it isn’t added to your saved texts.`}
          </p>
        )}
        {special.length > 0 && (
          <p>
            {"Uses accented characters: "}
            <Characters list={special} />
            {
              ". Type them with your keyboard’s accent input — dead keys, AltGr, or a matching layout."
            }
          </p>
        )}
        {untypeable.length > 0 && <Untypeable list={untypeable} />}
      </div>
    </div>
  );
}

/** Each is isolated: a right-to-left mark would turn the rest of the line round. */
const Characters = ({ list }: { list: string[] }) =>
  list.map((char, index) => (
    <Fragment key={char}>
      {index > 0 && " "}
      <bdi>{char}</bdi>
    </Fragment>
  ));

/**
 * The code point stands beside the character because some, such as a zero-width space, show
 * nothing. The character is also the React key, so the list should name each one once.
 */
function Untypeable({ list }: { list: UntypeableCharacter[] }) {
  return (
    <p className="text-destructive">
      {`Remove ${list.length === 1 ? "this character" : "these characters"} first: `}
      {list.map(({ char, codePoint }, index) => (
        <span key={char}>
          {index > 0 && ", "}
          {codePoint} <bdi>{char}</bdi>
        </span>
      ))}
    </p>
  );
}
