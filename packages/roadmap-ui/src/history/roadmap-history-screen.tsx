/*
 * Reads the past plans through the API and shows either the list or a placeholder, under a button
 * that switches the active screen back to the roadmap.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { getApi, useContextKey, useLoaded, useUi } from "@quillfield/app-state";
import { Button, EmptyState } from "@quillfield/design-system";
import { RoadmapHistory } from "./roadmap-history";

/**
 * Defined outside the component, so useLoaded receives the same function on every render.
 */
const readHistory = () => getApi().roadmap.history();

export function RoadmapHistoryScreen() {
  const setActiveScreen = useUi((state) => state.setActiveScreen);
  const loaded = useLoaded(readHistory, useContextKey());
  // Null covers every case without a list, and the placeholder then tells loading from the rest.
  // An empty array is truthy, so it still goes to RoadmapHistory, which has its own text for it.
  const history = loaded.status === "ready" ? loaded.value : null;
  return (
    <div className="flex flex-1 flex-col gap-6">
      <h2 className="sr-only">Past roadmaps</h2>
      <div className="flex flex-wrap items-center justify-between gap-4">
        <p className="text-muted-foreground text-sm">What changed between your roadmaps.</p>
        <Button
          variant="outline"
          size="sm"
          analyticsId={AnalyticsControl.RoadmapHistoryBack}
          onClick={() => setActiveScreen("roadmap")}
        >
          Back to my roadmap
        </Button>
      </div>
      {history ? (
        <RoadmapHistory entries={history} />
      ) : (
        <EmptyState
          description={
            loaded.status === "loading"
              ? "Loading…"
              : "Past roadmaps need a connection. Reconnect to compare your runs."
          }
        />
      )}
    </div>
  );
}
