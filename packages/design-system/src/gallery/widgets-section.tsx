/*
 * Shows the larger page parts with sample content: heroes, a row of figures, badge medals, an
 * empty state and pagination. Page number and counted speed are the values that change; the rest
 * is fixed.
 */
import { useState } from "react";
import { signal, tint } from "../charts/data-colors";
import { Button } from "../controls/button";
import { Icon } from "../controls/icon";
import { BadgeMedal } from "../widgets/badge-medal";
import { EmptyState } from "../widgets/empty-state";
import { PageHero } from "../widgets/page-hero";
import { Pagination } from "../widgets/pagination";
import { Stat, StatRow } from "../widgets/stat";
import { useCountUp } from "../widgets/use-count-up";

export function WidgetsSection() {
  // Starts away from both ends of the 20 pages, so there are pages to go to on either side.
  // Pagination reports the chosen page through onPage, and the number moves because it is stored
  // here.
  const [page, setPage] = useState(5);
  // May be a fraction on its way to 57, which is why the Stat below rounds it before adding the
  // unit.
  const speed = useCountUp(57);
  return (
    <>
      <PageHero
        eyebrow="Today"
        title="Twelve minutes to a steadier left hand"
        mark="arrow"
        markColor={signal.blue}
        tint={tint(signal.blue)}
        action={
          <Button>
            <Icon name="play" size="sm" /> Start
          </Button>
        }
      >
        Your next drill works on the letters that cost you most this week.
      </PageHero>
      <PageHero
        eyebrow="Library"
        title="The lighthouse keeper"
        layout="split"
        mark="swash"
        action={<Button variant="outline">Practise</Button>}
      >
        A calm passage for a slow start.
      </PageHero>
      <StatRow>
        <Stat label="Speed" value={`${Math.round(speed)} WPM`} sub="3 more than last week" />
        <Stat label="Accuracy" value="96.4%" sub="Steady" />
        <Stat label="Streak" value="12 days" />
        <Stat label="Time" value="3 h 20 min" sub="This week" />
      </StatRow>
      <div className="grid grid-cols-2 @3xl:grid-cols-4 gap-4">
        <BadgeMedal
          emoji="🥇"
          title="First Place"
          description="You won the race."
          earned
          earnedLabel="First Place"
        />
        <BadgeMedal emoji="🌅" title="Early bird" description="A run before seven." earned />
        <BadgeMedal emoji="🔥" title="On fire" description="30 days in a row." earned={false} />
        <BadgeMedal emoji="⌨️" title="Touch typist" description="No looking down." earned={false} />
      </div>
      <EmptyState
        title="No passages yet"
        description="What you save appears here."
        action={
          <Button variant="outline" size="sm">
            Open the library
          </Button>
        }
      />
      <Pagination page={page} totalPages={20} onPage={setPage} label="Gallery pages" />
    </>
  );
}
