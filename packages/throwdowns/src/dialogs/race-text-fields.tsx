/*
 * Lets the host choose where the race's text comes from and shows the inputs for that source. The
 * selection, pasted text, topic and language have separate places in the draft, so changing the
 * source loses none of them; toCreateInput later sends what belongs to the current one. A library
 * text brings its own language, so the language field is shown for the other two sources. Its list
 * of languages comes from the service through useLoaded.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { getApi, useLoaded } from "@quillfield/app-state";
import { Button, Label } from "@quillfield/design-system";
import type { Language } from "@quillfield/validators/languages";
import type { ThrowdownTextSource } from "@quillfield/validators/throwdowns";
import { type ComponentType, useState } from "react";
import { ChoiceField } from "./choice-field";
import { Field, TextArea } from "./form-dialog";
import type { DraftProps, LibraryPickerProps } from "./race-draft";

const SOURCES = [
  { value: "custom", label: "Custom (paste your own)" },
  { value: "library", label: "Library" },
  { value: "ai", label: "AI" },
] as const satisfies readonly { value: ThrowdownTextSource; label: string }[];

interface RaceTextFieldsProps extends DraftProps {
  /**
   * False takes "custom" out of the choices; RaceForm moves a draft that still has it to the
   * library.
   */
  offersCustomText: boolean;
  LibraryPicker: ComponentType<LibraryPickerProps>;
}

/** What there is to type. */
export function RaceTextFields({
  draft,
  change,
  offersCustomText,
  LibraryPicker,
}: RaceTextFieldsProps) {
  const { textSource } = draft;
  return (
    <>
      <ChoiceField<ThrowdownTextSource>
        label="Text source"
        value={textSource}
        options={SOURCES.filter(({ value }) => value !== "custom" || offersCustomText)}
        analyticsId={AnalyticsControl.NewThrowdownTextSource}
        onChange={(source) => change({ textSource: source })}
      />
      {textSource === "library" && (
        <LibraryText draft={draft} change={change} LibraryPicker={LibraryPicker} />
      )}
      {textSource === "custom" && (
        <Field label="Race text">
          {(id) => (
            <TextArea
              id={id}
              rows={5}
              placeholder="Paste the text racers will type…"
              value={draft.textBody}
              onChange={(event) => change({ textBody: event.target.value })}
            />
          )}
        </Field>
      )}
      {textSource === "ai" && (
        <Field label="Topic (optional)">
          {(id) => (
            <TextArea
              id={id}
              rows={2}
              maxLength={2000}
              value={draft.prompt}
              onChange={(event) => change({ prompt: event.target.value })}
            />
          )}
        </Field>
      )}
      {textSource !== "library" && <LanguageField draft={draft} change={change} />}
    </>
  );
}

function LibraryText({
  draft: { selection },
  change,
  LibraryPicker,
}: Omit<RaceTextFieldsProps, "offersCustomText">) {
  // "unused" keeps the picker unmounted until the button is first pressed. After that it stays
  // mounted and is told by open whether to show, so "closed" is not the same as "unused".
  const [picker, setPicker] = useState<"unused" | "open" | "closed">("unused");
  return (
    <div className="flex flex-col gap-2">
      <Label>Library text</Label>
      <div className="flex flex-wrap items-center gap-3">
        <Button
          type="button"
          variant="outline"
          analyticsId={AnalyticsControl.NewThrowdownOpenLibrary}
          onClick={() => setPicker("open")}
        >
          {selection ? "Change library text" : "Open library"}
        </Button>
        {selection && (
          <p className="text-muted-foreground text-sm">
            Selected · {selection.language} · {selection.body.length} chars
          </p>
        )}
      </div>
      {picker !== "unused" && (
        <LibraryPicker
          open={picker === "open"}
          onResolve={(chosen) => {
            setPicker("closed");
            // Closing without a choice leaves the former selection in place.
            if (chosen) change({ selection: chosen });
          }}
        />
      )}
    </div>
  );
}

/**
 * Kept outside the component so that useLoaded is given the same function on each render.
 */
const readLanguages = (): Promise<Language[]> => getApi().languages.list();

function LanguageField({ draft: { language }, change }: DraftProps) {
  const loaded = useLoaded(readLanguages, undefined);
  // Empty until the list is ready, so the check below can't replace the draft's language before
  // the service has answered.
  const languages = loaded.status === "ready" ? loaded.value : [];
  // Undefined for an empty list, which leaves the language as it is. With "en" in the draft and a
  // list of fr and de, the draft changes to fr.
  const [first] = languages;
  // English is where the choice starts, unless the service has none.
  if (first && !languages.some(({ code }) => code === language)) change({ language: first.code });
  return (
    <ChoiceField
      label="Language"
      value={language}
      options={languages.map(({ code, name }) => ({ value: code, label: name }))}
      analyticsId={AnalyticsControl.NewThrowdownLanguage}
      onChange={(code) => change({ language: code })}
    />
  );
}
