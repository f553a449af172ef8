/*
 * Shows one league in a dialog with two tabs: the standings, and a chart of its members' speed
 * from race to race. Both tabs draw on a single read of the league by its id, and both get the id
 * of the signed-in user to pick out that member.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { getApi, useAccount, useLoaded } from "@quillfield/app-state";
import {
  Dialog,
  DialogContent,
  DialogHeader,
  DialogTitle,
  LineChart,
  Tabs,
  TabsContent,
  TabsList,
  TabsTrigger,
} from "@quillfield/design-system";
import { leagueHistoryToSeries } from "../hub/league-history-to-series";
import { Quiet } from "./leaderboard-full-modal";
import { StandingsTable } from "./standings-table";

interface LeagueFullModalProps {
  open: boolean;
  onClose: () => void;
  leagueId: string;
}

/** A league's standings, and how fast its members have become. */
export const LeagueFullModal = ({ open, onClose, leagueId }: LeagueFullModalProps) => (
  <Dialog open={open} onOpenChange={(next) => !next && onClose()}>
    <DialogContent
      analyticsSheet={AnalyticsSheet.LeaguesThrowdownsLeagueFull}
      className="max-w-3xl"
    >
      <League leagueId={leagueId} />
    </DialogContent>
  </Dialog>
);

/**
 * Kept outside the component so that it is the same function on every render; one made anew each
 * time could pass for something else to load.
 */
const readLeague = (leagueId: string) => getApi().league.detail({ leagueId });

function League({ leagueId }: Pick<LeagueFullModalProps, "leagueId">) {
  const loaded = useLoaded(readLeague, leagueId);
  // Null as long as no account is there, and then neither the table nor the chart has a member to
  // pick out.
  const meId = useAccount(({ me }) => me?.user.id ?? null);
  // Null while loading as well as after a failure, so the loading status has to be checked first
  // below, or the failure message would show during the wait.
  const league = loaded.status === "ready" ? loaded.value : null;
  // The header stands outside the branches, so the dialog has a title in every state: "League"
  // until the name is there. In the chart x counts races from 0, and the tick labels add 1 so that
  // the first race reads 1.
  return (
    <>
      <DialogHeader>
        <DialogTitle>{league?.name ?? "League"}</DialogTitle>
      </DialogHeader>
      {loaded.status === "loading" ? (
        <Quiet>Loading…</Quiet>
      ) : !league ? (
        <Quiet>Couldn’t load this league. Check your connection and open it again.</Quiet>
      ) : (
        <Tabs defaultValue="standings" analyticsId={AnalyticsControl.LeaguesThrowdownsLeagueTabs}>
          <TabsList>
            <TabsTrigger value="standings">Standings</TabsTrigger>
            <TabsTrigger value="progress">Progress</TabsTrigger>
          </TabsList>
          <TabsContent value="standings">
            <StandingsTable standings={league.standings} meId={meId} />
          </TabsContent>
          <TabsContent value="progress">
            <LineChart
              series={leagueHistoryToSeries(league.history, { highlightUserId: meId })}
              highlightUserId={meId}
              yLabel="WPM"
              xLabel="Race"
              xTickLabel={(x) => String(x + 1)}
              emptyLabel="No completed races yet."
            />
          </TabsContent>
        </Tabs>
      )}
    </>
  );
}
