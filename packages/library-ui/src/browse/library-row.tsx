/*
 * Draws one passage as a table row: a button that chooses it, its level, perhaps its category, its
 * word count and its languages. The row holds no state. Its language comes in from the list, and a
 * click on another one goes back up through onLanguage, so that the next choice and the word count
 * use it. Styles that depend only on the level or on a pressed state are made once, at the top of
 * the module.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import {
  Badge,
  cn,
  FOCUS_RING,
  Icon,
  ROW_BUTTON,
  TableCell,
  TableRow,
} from "@quillfield/design-system";
import type { LibraryTextSummary } from "@quillfield/validators/library";
import { memo } from "react";
import { categoryLabel } from "./find-texts";
import { LEVEL_HEX, LEVEL_LABEL, LEVEL_ORDER } from "./levels";

/** One for all rows: React sees that nothing about it has changed. */
const NEXT_CELL = (
  <TableCell className="pe-4 text-end">
    <Icon
      name="next"
      size="sm"
      className="ms-auto text-muted-foreground opacity-40 transition-opacity group-focus-within:opacity-100 group-hover:opacity-100"
    />
  </TableCell>
);

/**
 * The colour for the row's start edge. With one object per level, a row gets the same style object
 * at every render.
 */
const LEVEL_EDGE = Object.fromEntries(
  LEVEL_ORDER.map((level) => [level, { borderInlineStartColor: LEVEL_HEX[level] }]),
);

const BUTTON_CLASS = cn("font-medium", ROW_BUTTON);

const languageClass = (look: string) =>
  cn("rounded-md border px-2 py-0.5 font-medium text-xs transition-colors", look, FOCUS_RING);
const CHOSEN_LANGUAGE = languageClass("border-transparent bg-primary text-primary-foreground");
const OTHER_LANGUAGE = languageClass(
  "bg-card text-muted-foreground hover:bg-accent hover:text-accent-foreground",
);

interface LibraryRowProps {
  text: LibraryTextSummary;
  /** The one that would be practised. */
  language: string;
  /**
   * Must agree with the table's hasCategories, or the cells no longer stand under their heads.
   */
  hasCategory: boolean;
  selectLabel: string;
  onSelect: (groupId: string, language: string) => void;
  /**
   * Must keep its identity between renders, as must onSelect: a new function would redraw the row
   * despite the memo.
   */
  onLanguage: (groupId: string, language: string) => void;
}

/** Drawn anew only with another text: its list changes with every key of a search. */
export const LibraryRow = memo(function LibraryRow({
  text,
  language,
  hasCategory,
  selectLabel,
  onSelect,
  onLanguage,
}: LibraryRowProps) {
  // A language without a word count shows a dash, while a count of 0 would still show as 0.
  const { id, name, level, words } = text;
  return (
    <TableRow className="group relative focus-within:bg-muted/50">
      <TableCell className="border-s-4 ps-4" style={LEVEL_EDGE[level]}>
        <button
          type="button"
          aria-label={`${selectLabel}: ${name}`}
          title={name}
          data-analytics={AnalyticsControl.LibrarySelectText}
          data-analytics-value={id}
          className={BUTTON_CLASS}
          onClick={() => onSelect(id, language)}
        >
          {name}
        </button>
      </TableCell>
      <TableCell className="whitespace-nowrap">{LEVEL_LABEL[level]}</TableCell>
      {hasCategory && (
        <TableCell className="@max-3xl:hidden truncate text-muted-foreground">
          {categoryLabel(text)}
        </TableCell>
      )}
      <TableCell className="text-end tabular-nums">{words[language] ?? "—"}</TableCell>
      <TableCell className="ps-6">
        <RowLanguages text={text} language={language} onLanguage={onLanguage} />
      </TableCell>
      {NEXT_CELL}
    </TableRow>
  );
});

function RowLanguages({
  text: { id, name, languages },
  language,
  onLanguage,
}: Pick<LibraryRowProps, "text" | "language" | "onLanguage">) {
  // Undefined for an empty list, which gets a dash; one language gets a plain badge, two or more
  // get buttons.
  const [only] = languages;
  if (only === undefined) return "—";
  // Nothing to choose, so nothing looks like a choice.
  if (languages.length === 1) return <Badge variant="outline">{only}</Badge>;
  // The same codes recur in many rows, so each button's label adds the passage, as in "de: Low
  // tide".
  return (
    <div className="relative z-10 flex w-fit flex-wrap gap-1">
      {languages.map((code) => (
        <button
          key={code}
          type="button"
          aria-label={`${code}: ${name}`}
          aria-pressed={code === language}
          data-analytics={AnalyticsControl.LibraryRowLanguage}
          data-analytics-value={code}
          className={code === language ? CHOSEN_LANGUAGE : OTHER_LANGUAGE}
          onClick={() => onLanguage(id, code)}
        >
          {code}
        </button>
      ))}
    </div>
  );
}
