/*
 * Lets the user narrow and sort the list of runs. The query belongs to the parent: each control
 * shows its part of the value and answers a change with a whole new query, made by withField, so
 * nothing typed is held here. An absent field means no filter, and each control turns its own
 * empty state into that absence. The bar itself only decides between showing the controls outright
 * and folding them behind a button.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import {
  Button,
  cn,
  Input,
  Label,
  Reveal,
  Select,
  SelectContent,
  SelectItem,
  SelectTrigger,
  SelectValue,
  useMediaQuery,
} from "@quillfield/design-system";
import { SESSION_MODES, type SessionMode } from "@quillfield/engine";
import type { ReplayQuery } from "@quillfield/validators/sessions";
import { useState } from "react";
import { ALL_MODES, parseOptionalNumber, SORT_OPTIONS, withField } from "./replay-query";

export interface ReplayFilterBarProps {
  value: ReplayQuery;
  /**
   * Gets the complete next query, not just the changed field, and is called on each change, so
   * also for each key typed into a number field.
   */
  onChange: (query: ReplayQuery) => void;
}

/**
 * The field names are keys of the query and serve both to read and to write it; "as const" keeps
 * them as literal types, without which value[field] would not type-check. The short placeholder
 * goes away once a number is typed, so the full label is given to screen readers.
 */
const NUMBER_FIELDS = [
  { field: "minWpm", placeholder: "Min WPM", label: "Minimum WPM", width: "w-20" },
  { field: "maxWpm", placeholder: "Max WPM", label: "Maximum WPM", width: "w-20" },
  { field: "minAccuracy", placeholder: "Min accuracy", label: "Minimum accuracy", width: "w-26" },
  { field: "maxAccuracy", placeholder: "Max accuracy", label: "Maximum accuracy", width: "w-27" },
] as const;

/**
 * Kept apart from the numbers because a day stays text: the date input gives it as year-month-day,
 * such as 2024-03-09, or as an empty string while it is blank or incomplete, which removes the
 * filter.
 */
const DAY_FIELDS = [
  { field: "fromDay", label: "From", name: "From day" },
  { field: "toDay", label: "To", name: "To day" },
] as const;

/** What belongs together wraps together. From a window of 1280 on, all stand in one row. */
const GROUP =
  "flex grow flex-wrap items-center gap-1.5 *:max-w-60 *:grow xl:min-w-0 xl:flex-nowrap xl:*:min-w-0";

/**
 * A select needs a value for "no filter", so an absent mode is shown as ALL_MODES and turned back
 * into undefined on change; the query itself never gets that word from here. Number and date
 * inputs show an absent field as an empty string, which keeps them controlled. The fallback is ??
 * and not ||, so a minimum of 0 stays visible. The date inputs' ids come from the field names, so
 * two sets of these controls on one page would clash.
 */
export function FilterControls({ value, onChange }: ReplayFilterBarProps) {
  return (
    <>
      <div className={GROUP}>
        <Select
          value={value.sort}
          onValueChange={(sort) => onChange(withField(value, "sort", sort))}
          analyticsId={AnalyticsControl.ReplaySortSelect}
        >
          <SelectTrigger size="sm" className="w-33 px-2" aria-label="Sort">
            <SelectValue />
          </SelectTrigger>
          <SelectContent>
            {SORT_OPTIONS.map((option) => (
              <SelectItem key={option.value} value={option.value}>
                {option.label}
              </SelectItem>
            ))}
          </SelectContent>
        </Select>
        <Select<SessionMode | typeof ALL_MODES>
          value={value.mode ?? ALL_MODES}
          onValueChange={(mode) =>
            onChange(withField(value, "mode", mode === ALL_MODES ? undefined : mode))
          }
          analyticsId={AnalyticsControl.ReplayModeFilter}
        >
          <SelectTrigger size="sm" className="w-29 px-2" aria-label="Mode">
            <SelectValue />
          </SelectTrigger>
          <SelectContent>
            <SelectItem value={ALL_MODES}>All modes</SelectItem>
            {SESSION_MODES.map((mode) => (
              <SelectItem key={mode} value={mode}>
                {mode}
              </SelectItem>
            ))}
          </SelectContent>
        </Select>
      </div>
      <div className={GROUP}>
        {NUMBER_FIELDS.map(({ field, placeholder, label, width }) => (
          <Input
            key={field}
            size="sm"
            type="number"
            inputMode="numeric"
            step="any"
            placeholder={placeholder}
            aria-label={label}
            className={cn(
              "px-2 [appearance:textfield] [&::-webkit-inner-spin-button]:appearance-none",
              width,
            )}
            value={value[field] ?? ""}
            onChange={(event) =>
              onChange(withField(value, field, parseOptionalNumber(event.target.value)))
            }
          />
        ))}
      </div>
      <div className={GROUP}>
        {DAY_FIELDS.map(({ field, label, name }) => (
          <div key={field} className="flex items-center gap-1 text-muted-foreground text-sm">
            <Label htmlFor={`replays-${field}`} className="font-normal">
              {label}
            </Label>
            <Input
              id={`replays-${field}`}
              size="sm"
              type="date"
              max="9999-12-31"
              aria-label={name}
              className={cn("w-31 grow px-2", value[field] && "text-foreground")}
              value={value[field] ?? ""}
              onChange={(event) =>
                onChange(withField(value, field, event.target.value || undefined))
              }
            />
          </div>
        ))}
      </div>
    </>
  );
}

/** One wrapping row of filters; on a narrow window they unfold from a button. */
export function ReplayFilterBar(props: ReplayFilterBarProps) {
  // 48rem is 768 pixels at the usual root size of 16. Crossing it mounts the controls anew, which
  // loses no filter, since the values come from the props.
  const isWide = useMediaQuery("(min-width: 48rem)");
  // Starts folded. It is kept here, above both layouts, so it outlasts a spell in the wide one.
  const [isOpen, setIsOpen] = useState(false);
  if (isWide) {
    return (
      <div className="flex w-full max-w-264 flex-wrap gap-2 xl:flex-nowrap">
        <FilterControls {...props} />
      </div>
    );
  }
  // The button tells assistive technology through aria-expanded whether the filters are unfolded.
  // Folding only hides the controls: filters that are set go on applying.
  return (
    <div className="w-full">
      <Button
        variant="outline"
        size="sm"
        aria-expanded={isOpen}
        analyticsId={AnalyticsControl.ReplayFiltersToggle}
        onClick={() => setIsOpen(!isOpen)}
      >
        Filters
      </Button>
      <Reveal show={isOpen} className="flex flex-wrap gap-2 pt-2">
        <FilterControls {...props} />
      </Reveal>
    </div>
  );
}
