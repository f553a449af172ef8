import { AdCard } from "@quillfield/ads-ui";
import { AnalyticsControl } from "@quillfield/analytics";
import { type ScreenId, useUi } from "@quillfield/app-state";
import { SectionCard } from "@quillfield/design-system";
import { buildActivityGrid, MissingRunsNote, PracticeHeatmap } from "@quillfield/typing-ui";
import { type ReactNode, useMemo } from "react";
import { ExploreTile } from "../cards/explore-tile";
import { SpeedTrendChart } from "../cards/speed-trend-chart";
import { foldDashboardStats } from "../data/fold-dashboard-stats";
import { useDashboard } from "../data/use-dashboard";
import { WarmUpBand } from "../launch/warm-up-band";
import { CompetitionsCard, ThrowdownsCard } from "./events";
import { EXPLORE_TILES } from "./explore-tiles";
import { Figures, KeysToWorkOn } from "./figures";
import { Missing } from "./missing";
import { RoadmapCard } from "./roadmap-card";
import { useFreshDashboard } from "./use-fresh-dashboard";

interface DashboardScreenProps {
  /** Whether a screen can be reached. What would lead to any other isn't shown. */
  isOffered: (screen: ScreenId) => boolean;
  /** The button that starts a text of the library. */
  libraryLaunch: ReactNode;
  /** How the course is going; shown with its screen. */
  academyCard: ReactNode;
}

/** Where the app opens: the ways into a run, what was typed so far, and where to go on. */
export function DashboardScreen({ isOffered, libraryLaunch, academyCard }: DashboardScreenProps) {
  useFreshDashboard();
  const { stats, activity } = usePractice();
  const isPartial = useDashboard((state) => state.isPartial);
  return (
    <div className="flex flex-col gap-6">
      <WarmUpBand libraryLaunch={libraryLaunch} />
      <div className="flex @5xl:flex-row flex-col items-stretch gap-6">
        <div className="@container flex min-w-0 flex-1 flex-col gap-6">
          <Figures stats={stats} />
          {isPartial && <MissingRunsNote />}
          <SectionCard title="Speed over time">
            {stats ? <SpeedTrendChart {...stats} /> : <Missing what="progress" />}
            <p className="text-muted-foreground text-xs">
              The average of each day you practised, against your fastest run.
            </p>
          </SectionCard>
          <Explore isOffered={isOffered} />
          <div className="grid @3xl:auto-cols-fr @3xl:grid-flow-col gap-6 empty:hidden">
            {isOffered("roadmap") && <RoadmapCard />}
            {isOffered("academy") && academyCard}
          </div>
          <SectionCard title="Practice streak">
            {activity ? <PracticeHeatmap {...activity} /> : <Missing what="activity" />}
          </SectionCard>
          <KeysToWorkOn />
        </div>
        <div className="flex @5xl:w-88 min-w-0 shrink-0 flex-col gap-6 @5xl:side-rail empty:hidden">
          {isOffered("competitions") && <CompetitionsCard />}
          {isOffered("throwdowns") && <ThrowdownsCard />}
          <AdCard placement="dashboard" />
        </div>
      </div>
    </div>
  );
}

/** What the days come to; null while they aren't known. */
function usePractice() {
  const days = useDashboard((state) => state.days);
  const readAt = useDashboard((state) => state.readAt);
  return useMemo(() => {
    if (!days) return { stats: null, activity: null };
    const stats = foldDashboardStats(days, readAt);
    return {
      stats,
      activity: { grid: buildActivityGrid(days, readAt), streaks: stats.streak },
    };
  }, [days, readAt]);
}

function Explore({ isOffered }: Pick<DashboardScreenProps, "isOffered">) {
  const summary = useDashboard();
  const setActiveScreen = useUi((state) => state.setActiveScreen);
  const tiles = EXPLORE_TILES.filter(({ screen }) => isOffered(screen));
  if (tiles.length === 0) return null;
  return (
    <SectionCard title="Explore">
      <div className="grid grid-cols-[repeat(auto-fit,minmax(9rem,1fr))] gap-3">
        {tiles.map(({ title, surface, icon, screen, caption }) => (
          <ExploreTile
            key={screen}
            surface={surface}
            icon={icon}
            title={title}
            caption={caption(summary)}
            data-analytics={AnalyticsControl.DashboardExploreTile}
            data-analytics-value={surface}
            onClick={() => setActiveScreen(screen)}
          />
        ))}
      </div>
    </SectionCard>
  );
}
