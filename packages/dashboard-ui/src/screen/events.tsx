import { AnalyticsControl } from "@quillfield/analytics";
import { SectionCard } from "@quillfield/design-system";
import { CompetitionList } from "../cards/competition-list";
import { ThrowdownList } from "../cards/throwdown-list";
import { useDashboard } from "../data/use-dashboard";
import { GoButton } from "./go-button";

export function CompetitionsCard() {
  const competitions = useDashboard((state) => state.competitions);
  const readAt = useDashboard((state) => state.readAt);
  return (
    <SectionCard title="Open competitions">
      <CompetitionList competitions={competitions} now={readAt.getTime()} />
      <GoButton
        label="See all"
        screen="competitions"
        analyticsId={AnalyticsControl.DashboardCompetitionsSeeAll}
      />
    </SectionCard>
  );
}

export function ThrowdownsCard() {
  const throwdowns = useDashboard((state) => state.throwdowns);
  return (
    <SectionCard title="Your throwdowns">
      <ThrowdownList
        throwdowns={
          throwdowns?.map((race) => ({ ...race, participants: race.participants.length })) ?? null
        }
      />
      <GoButton
        label="See all"
        screen="throwdowns"
        analyticsId={AnalyticsControl.DashboardThrowdownsSeeAll}
      />
    </SectionCard>
  );
}
