/*
 * Draws the side column of the library: a bar for each level that doubles as a filter, and the
 * texts opened recently. The bars work on the filter state passed in, which the screen shares with
 * the catalog beside them, so a press here narrows that list as well. A click on a recent text
 * hands its id and language to onPractice.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { useIsOffline } from "@quillfield/app-state";
import { cn, FOCUS_RING, SectionCard } from "@quillfield/design-system";
import type { LibraryRecentEntry } from "@quillfield/validators/library";
import { LEVEL_HEX, LEVEL_LABEL, LEVEL_ORDER } from "../browse/levels";
import type { LibraryFilterState } from "../browse/use-library-filters";
import { describeText } from "./describe-text";

interface LibraryRailProps {
  state: LibraryFilterState;
  /**
   * Null means not read yet, an empty array means read and found empty; the two get different
   * notes.
   */
  recent: readonly LibraryRecentEntry[] | null;
  onPractice: (groupId: string, language: string) => void;
}

/** What stands beside the catalog: its levels, and the texts opened last. */
export function LibraryRail({ state, recent, onPractice }: LibraryRailProps) {
  // Read here because emptyRecentNote is a plain function and may not call hooks itself.
  const isOffline = useIsOffline();
  return (
    <div className="grid @5xl:side-rail min-w-0 @3xl:grid-cols-2 @5xl:grid-cols-1 gap-6">
      <SectionCard title="Levels">
        <LevelBars state={state} />
        <p className="text-muted-foreground text-xs leading-relaxed">
          Counted over the whole library, not your current filters. Pick one to narrow the list.
        </p>
      </SectionCard>
      <SectionCard title="Recently opened">
        {!recent?.length ? (
          <p className="text-muted-foreground text-sm">{emptyRecentNote(recent, isOffline)}</p>
        ) : (
          <ul className="-mx-3 flex flex-col gap-1">
            {recent.map(({ text, language }) => (
              <li key={`${text.id} ${language}`}>
                <button
                  type="button"
                  data-analytics={AnalyticsControl.LibraryRailRecentOpen}
                  data-analytics-value={text.id}
                  className={cn(
                    "flex w-full flex-col gap-0.5 rounded-lg px-3 py-2 text-start transition-colors hover:bg-accent/60",
                    FOCUS_RING,
                  )}
                  onClick={() => onPractice(text.id, language)}
                >
                  <span className="w-full truncate font-medium text-sm">{text.name}</span>
                  <span className="w-full truncate text-muted-foreground text-xs">
                    {describeText(text, language)}
                  </span>
                </button>
              </li>
            ))}
          </ul>
        )}
      </SectionCard>
    </div>
  );
}

function emptyRecentNote(recent: LibraryRailProps["recent"], isOffline: boolean): string {
  // An empty array is truthy, so this catches a list that was read and has no entries. Only null
  // goes on to the offline or loading wording.
  if (recent) return "Nothing yet. Open a passage and it lands here.";
  return isOffline
    ? "You are offline. The passages you opened appear here once you are connected."
    : "Loading…";
}

/**
 * Each row is a toggle: it shows as pressed while its level is the chosen one, and a click hands
 * the level to toggleLevel. A level without texts is disabled, as filtering by it would leave
 * nothing to show.
 */
function LevelBars({
  state: { level: chosen, counts, toggleLevel },
}: Pick<LibraryRailProps, "state">) {
  return (
    <div className="-mx-3 flex flex-col gap-1">
      {LEVEL_ORDER.map((level) => {
        const count = counts.byLevel[level];
        // Without the check an empty catalog would give 0 / 0, and NaN is no valid width. With 5
        // of 20 texts the share is 0.25 and the bar fills 25%.
        const share = counts.total === 0 ? 0 : count / counts.total;
        return (
          <button
            key={level}
            type="button"
            aria-pressed={level === chosen}
            disabled={count === 0}
            data-analytics={AnalyticsControl.LibraryRailLevelFilter}
            data-analytics-value={level}
            className={cn(
              "flex flex-col gap-1.5 rounded-lg px-3 py-2 text-sm transition-colors hover:bg-accent/60 disabled:opacity-50 disabled:hover:bg-transparent",
              level === chosen && "bg-accent",
              FOCUS_RING,
            )}
            onClick={() => toggleLevel(level)}
          >
            <span className="flex justify-between gap-2">
              {LEVEL_LABEL[level]}
              <span className="text-muted-foreground tabular-nums">
                {counts.total === 0 ? "—" : count}
              </span>
            </span>
            <span className="h-1.5 overflow-hidden rounded-full bg-muted">
              <span
                className="block h-full rounded-full"
                style={{ width: `${share * 100}%`, backgroundColor: LEVEL_HEX[level] }}
              />
            </span>
          </button>
        );
      })}
    </div>
  );
}
