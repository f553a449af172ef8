/*
 * Keeps the rules for a replay query: its start value, its choices and how a field is set. An
 * absent field means "no filter", so withField removes a key where its value is undefined, and
 * isFiltered asks whether anything beyond the sort order is left.
 */
import type { ReplayQuery, ReplaySortKey } from "@quillfield/validators/sessions";

export const DEFAULT_QUERY: ReplayQuery = { sort: "newest" };

export const SORT_OPTIONS: readonly { value: ReplaySortKey; label: string }[] = [
  { value: "newest", label: "Newest" },
  { value: "wpm", label: "Highest WPM" },
  { value: "accuracy", label: "Best accuracy" },
  { value: "duration", label: "Longest" },
];

/**
 * A value for the select only; it has to differ from the names of the session modes.
 */
export const ALL_MODES = "all";

/**
 * Compares with undefined and not by truth, so a minimum of 0 counts as a filter.
 */
export const isFiltered = ({ sort, ...filters }: ReplayQuery): boolean =>
  Object.values(filters).some((value) => value !== undefined);

/** The query with one filter set, or without it for an absent value. */
export function withField<Field extends keyof ReplayQuery>(
  query: ReplayQuery,
  field: Field,
  value: ReplayQuery[Field] | undefined,
): ReplayQuery {
  // A copy, so the given query stays unchanged and React sees a new object.
  const next = { ...query, [field]: value };
  if (value === undefined) delete next[field];
  return next;
}

export function parseOptionalNumber(text: string): number | undefined {
  // Number turns blank text into 0, which would set a filter nobody typed, so blank is made NaN
  // first. The finite check then drops "x" and also "1e999", which overflows to Infinity.
  const value = text.trim() === "" ? Number.NaN : Number(text);
  return Number.isFinite(value) ? value : undefined;
}
