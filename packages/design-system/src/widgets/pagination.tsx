/*
 * Draws a pager as a navigation landmark: a previous button, the entries that `pageItems` gives
 * for the current page, and a next button. It keeps no page of its own: a click hands the wanted
 * number to `onPage`, and the display moves only once the caller renders again with a new `page`.
 * Entries equal to `PAGE_GAP` become an ellipsis hidden from assistive technology, the others a
 * button each.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { cn } from "../cn";
import { Button } from "../controls/button";
import { Icon } from "../controls/icon";
import { PAGE_GAP, pageItems } from "./paginate";

interface PaginationProps {
  page: number;
  totalPages: number;
  /**
   * Gets a page counted from 1. While `page` lies within 1 to `totalPages`, the end buttons can't
   * ask for 0 or for one past the last, as they are disabled there.
   */
  onPage: (page: number) => void;
  /** The pager's accessible name. */
  label: string;
  className?: string;
}

export function Pagination({ page, totalPages, onPage, label, className }: PaginationProps) {
  // With one page or none there is nothing to choose, so the landmark goes too.
  if (totalPages <= 1) return null;
  return (
    <nav
      aria-label={label}
      className={cn("flex flex-wrap items-center justify-center gap-1", className)}
    >
      <Button
        variant="ghost"
        size="icon-sm"
        aria-label="Previous page"
        analyticsId={AnalyticsControl.PaginationPrevious}
        disabled={page <= 1}
        onClick={() => onPage(page - 1)}
      >
        <Icon name="prev" size="sm" />
      </Button>
      {pageItems(page, totalPages).map((item, index) =>
        item === PAGE_GAP ? (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: the entries keep their places.
            key={`gap-${index}`}
            aria-hidden="true"
            className="inline-flex size-9 items-center justify-center text-muted-foreground text-sm"
          >
            …
          </span>
        ) : (
          <Button
            key={item}
            variant={item === page ? "outline" : "ghost"}
            size="icon-sm"
            aria-label={`Page ${item}`}
            aria-current={item === page ? "page" : undefined}
            analyticsId={AnalyticsControl.PaginationPage}
            analyticsValue={item}
            onClick={() => onPage(item)}
            className="text-sm tabular-nums"
          >
            {item}
          </Button>
        ),
      )}
      <Button
        variant="ghost"
        size="icon-sm"
        aria-label="Next page"
        analyticsId={AnalyticsControl.PaginationNext}
        disabled={page >= totalPages}
        onClick={() => onPage(page + 1)}
      >
        <Icon name="next" size="sm" />
      </Button>
    </nav>
  );
}
