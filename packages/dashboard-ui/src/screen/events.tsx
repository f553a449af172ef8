import { AnalyticsControl } from "@quillfield/analytics";
import { SectionCard } from "@quillfield/design-system";
import { CompetitionList } from "../cards/competition-list";
import { ThrowdownList } from "../cards/throwdown-list";
import { useDashboard } from "../data/use-dashboard";
import { GoButton } from "./go-button";
import { Missing } from "./missing";

export function CompetitionsCard() {
  const competitions = useDashboard((state) => state.competitions);
  const everLoaded = useDashboard((state) => state.everLoaded);
  const readAt = useDashboard((state) => state.readAt);
  return (
    <SectionCard title="Open competitions">
      {competitions || everLoaded ? (
        <CompetitionList competitions={competitions} now={readAt.getTime()} />
      ) : (
        <Missing what="competitions" />
      )}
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
  const everLoaded = useDashboard((state) => state.everLoaded);
  return (
    <SectionCard title="Your throwdowns">
      {throwdowns || everLoaded ? (
        <ThrowdownList
          throwdowns={
            throwdowns?.map((race) => ({ ...race, participants: race.participants.length })) ?? null
          }
        />
      ) : (
        <Missing what="throwdowns" />
      )}
      <GoButton
        label="See all"
        screen="throwdowns"
        analyticsId={AnalyticsControl.DashboardThrowdownsSeeAll}
      />
    </SectionCard>
  );
}
