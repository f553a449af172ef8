/*
 * Draws a column's head with a button that sorts by it. The head keeps nothing: it reads the
 * current sort, and a click hands the one from nextSort to onSort. With name descending, a click
 * on Level gives level ascending, and the next click there gives level descending.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { cn, FOCUS_RING, Icon, TableHead } from "@quillfield/design-system";
import { type LibrarySort, type LibrarySortKey, nextSort } from "./find-texts";

interface SortHeadProps {
  column: LibrarySortKey;
  title: string;
  sort: LibrarySort;
  onSort: (sort: LibrarySort) => void;
  className?: string;
}

/** The head of a column by which the table can be sorted. */
export function SortHead({ column, title, sort, onSort, className }: SortHeadProps) {
  // The direction belongs to the active column alone; another head reports none to assistive
  // technology and hides its icon until hovered.
  const isActive = sort.key === column;
  const isAscending = sort.dir === "asc";
  const order = isAscending ? "ascending" : "descending";
  return (
    <TableHead aria-sort={isActive ? order : "none"} className={className}>
      <button
        type="button"
        data-analytics={AnalyticsControl.LibrarySortColumn}
        data-analytics-value={column}
        className={cn(
          "group -mx-2 inline-flex items-center gap-1 rounded-sm px-2 py-1 transition-colors hover:text-foreground",
          FOCUS_RING,
        )}
        onClick={() => onSort(nextSort(sort, column))}
      >
        {title}
        <Icon
          name="expand"
          size={14}
          className={cn(
            "transition-[rotate,opacity]",
            isActive && isAscending && "rotate-180",
            !isActive && "opacity-0 group-hover:opacity-40",
          )}
        />
      </button>
    </TableHead>
  );
}
