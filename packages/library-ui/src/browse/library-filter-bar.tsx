/*
 * Draws the search field, the three selects and the Clear button over one filter state, which it
 * reads and changes but doesn't hold. Each field sends only its own part to setFilter, which
 * merges it into the rest. An empty string means no filter; the selects alone swap it for a marker
 * value while they show it. Enter in the search leaves the filters as they are and calls
 * onSearched.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import {
  Button,
  Icon,
  Input,
  Select,
  SelectContent,
  SelectItem,
  SelectTrigger,
  SelectValue,
} from "@quillfield/design-system";
import type { TextLevel } from "@quillfield/validators/library";
import { memo, useRef } from "react";
import { withSelectedCategory } from "./catalog-facts";
import { LEVEL_LABEL, LEVEL_ORDER } from "./levels";
import type { LibraryFilterState } from "./use-library-filters";

/**
 * Made once, in order of rank, as the levels don't depend on the catalog.
 */
const LEVEL_OPTIONS = LEVEL_ORDER.map((value) => ({ value, label: LEVEL_LABEL[value] }));

interface LibraryFilterBarProps {
  state: LibraryFilterState;
  /** Enter in the search: on to what it found. */
  onSearched: () => void;
}

export function LibraryFilterBar({ state, onSearched }: LibraryFilterBarProps) {
  const { level, category, language, query, setFilter } = state;
  const searchRef = useRef<HTMLInputElement>(null);
  return (
    <div className="flex w-full flex-wrap items-center gap-2">
      <div className="relative min-w-48 max-w-sm flex-1">
        <Icon
          name="search"
          size="sm"
          className="absolute start-3 top-1/2 -translate-y-1/2 text-muted-foreground"
        />
        <Input
          ref={searchRef}
          size="sm"
          aria-label="Search passages"
          placeholder="Search passages…"
          className="ps-9"
          value={query}
          onChange={(event) => setFilter({ query: event.target.value })}
          onKeyDown={(event) => {
            // An Enter that confirms a composed word, as in Japanese input, belongs to the input
            // method and must not move the focus.
            if (event.key !== "Enter" || event.nativeEvent.isComposing) return;
            // The passage that takes the focus would be pressed by the same key.
            event.preventDefault();
            onSearched();
          }}
        />
      </div>
      <FilterSelects
        level={level}
        category={category}
        language={language}
        categories={state.categories}
        languages={state.languages}
        setFilter={setFilter}
      />
      {state.active && (
        <Button
          variant="ghost"
          size="sm"
          analyticsId={AnalyticsControl.LibraryClearFilters}
          onClick={() => {
            state.clear();
            // The button goes, and would take the focus with it.
            searchRef.current?.focus();
          }}
        >
          Clear
        </Button>
      )}
    </div>
  );
}

/**
 * The query isn't among these props, and the option lists and setFilter keep their identity while
 * only the query changes, so memo can skip the render. A prop made anew each time, such as the
 * whole state, would undo that.
 */
type FilterSelectsProps = Pick<
  LibraryFilterState,
  "level" | "category" | "language" | "categories" | "languages" | "setFilter"
>;

/** Apart from the search, whose every key would draw them anew. */
const FilterSelects = memo(function FilterSelects({
  level,
  category,
  language,
  categories,
  languages,
  setFilter,
}: FilterSelectsProps) {
  // The cast on the level holds because the select hands back only a value of LEVEL_OPTIONS or an
  // empty string.
  return (
    <>
      <FilterSelect
        label="Level"
        any="Any level"
        width="w-34"
        value={level}
        options={LEVEL_OPTIONS}
        analyticsId={AnalyticsControl.LibraryFilterLevel}
        onChange={(value) => setFilter({ level: value as TextLevel | "" })}
      />
      <FilterSelect
        label="Category"
        any="Any category"
        width="w-44"
        value={category}
        options={withSelectedCategory(categories, category)}
        analyticsId={AnalyticsControl.LibraryFilterCategory}
        onChange={(value) => setFilter({ category: value })}
      />
      <FilterSelect
        label="Language"
        any="Any language"
        width="w-38"
        value={language}
        options={languages.map((code) => ({ value: code, label: code }))}
        analyticsId={AnalyticsControl.LibraryFilterLanguage}
        onChange={(value) => setFilter({ language: value })}
      />
    </>
  );
});

/** No id of a level, a category or a language looks like this. */
const ANY = "__any__";

interface FilterSelectProps {
  label: string;
  any: string;
  width: string;
  value: string;
  /**
   * Without an entry for any, which the select puts at the top itself.
   */
  options: readonly { value: string; label: string }[];
  analyticsId: AnalyticsControl;
  /**
   * Gets an empty string when any is chosen, never the marker.
   */
  onChange: (value: string) => void;
}

function FilterSelect({
  label,
  any,
  width,
  value,
  options,
  analyticsId,
  onChange,
}: FilterSelectProps) {
  // The marker is swapped in both directions: an empty level shows as the item "Any level", and
  // choosing that item calls onChange with an empty string. Other values pass through unchanged.
  return (
    <Select
      value={value || ANY}
      onValueChange={(next) => onChange(next === ANY ? "" : next)}
      analyticsId={analyticsId}
    >
      <SelectTrigger size="sm" className={width} aria-label={label}>
        <SelectValue />
      </SelectTrigger>
      <SelectContent>
        <SelectItem value={ANY}>{any}</SelectItem>
        {options.map((option) => (
          <SelectItem key={option.value} value={option.value}>
            {option.label}
          </SelectItem>
        ))}
      </SelectContent>
    </Select>
  );
}
