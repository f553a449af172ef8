/*
 * Puts the hub's controls in the page's action area: buttons that ask the parent for a dialog, a
 * search field, a league filter and a switch for expired races. The open dialog and the chosen
 * league belong to the parent, while the search and the switch act on the shared feed stores
 * directly. One search goes to both stores, and its outcome is read back from them to be announced
 * to screen readers.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { PageActions } from "@quillfield/app-state";
import {
  Button,
  Icon,
  Input,
  Label,
  Select,
  SelectContent,
  SelectItem,
  SelectTrigger,
  SelectValue,
  Switch,
} from "@quillfield/design-system";
import { countOf } from "@quillfield/validators/text";
import { useId, useState } from "react";
import type { Feed } from "./feed-actions";
import type { HubDialog } from "./hub-dialogs";
import { useLeagues } from "./use-leagues";
import { useThrowdownsFeed } from "./use-throwdowns-feed";

/**
 * Stands for no filter in the select. The hub compares against the same constant, so both sides
 * must use it, and it must differ from every league id.
 */
export const ALL_LEAGUES = "all";

interface HubActionsProps {
  open: (dialog: HubDialog) => void;
  /**
   * Either ALL_LEAGUES or the id of one league.
   */
  leagueFilter: string;
  onLeagueFilter: (leagueId: string) => void;
}

export function HubActions({ open, leagueFilter, onLeagueFilter }: HubActionsProps) {
  // The options are the leagues loaded so far, so a search or a further page changes what can be
  // chosen here.
  const leagues = useLeagues((state) => state.entries);
  const showExpired = useThrowdownsFeed((state) => state.showExpired);
  const expiredId = useId();
  return (
    <PageActions>
      <Button
        variant="outline"
        size="sm"
        analyticsId={AnalyticsControl.LeaguesThrowdownsJoin}
        onClick={() => open({ kind: "join" })}
      >
        Join
      </Button>
      <Button
        size="sm"
        analyticsId={AnalyticsControl.LeaguesThrowdownsNewThrowdown}
        onClick={() => open({ kind: "new-throwdown" })}
      >
        New Throwdown
      </Button>
      <Button
        variant="outline"
        size="sm"
        analyticsId={AnalyticsControl.LeaguesThrowdownsNewLeague}
        onClick={() => open({ kind: "new-league" })}
      >
        New League
      </Button>
      <div className="flex min-w-0 flex-[1_1_28rem] flex-wrap items-center justify-end gap-2">
        <SearchBox />
        <Select
          value={leagueFilter}
          analyticsId={AnalyticsControl.LeaguesThrowdownsLeagueFilter}
          onValueChange={onLeagueFilter}
        >
          <SelectTrigger size="sm" className="w-34" aria-label="Filter by league">
            <SelectValue />
          </SelectTrigger>
          <SelectContent>
            <SelectItem value={ALL_LEAGUES}>All leagues</SelectItem>
            {leagues.map(({ id, name }) => (
              <SelectItem key={id} value={id}>
                {name}
              </SelectItem>
            ))}
          </SelectContent>
        </Select>
        <div className="flex items-center gap-2">
          <Switch
            id={expiredId}
            checked={showExpired}
            analyticsId={AnalyticsControl.LeaguesThrowdownsShowExpired}
            onCheckedChange={(show) => void useThrowdownsFeed.getState().setShowExpired(show)}
          />
          <Label htmlFor={expiredId}>Show expired</Label>
        </div>
      </div>
    </PageActions>
  );
}

/**
 * Keeps the typed text apart from the announced result. Typing changes the text alone; Enter or
 * leaving the field starts the search.
 */
function SearchBox() {
  const [text, setText] = useState("");
  const [found, setFound] = useState("");
  async function search() {
    const feeds = [useLeagues, useThrowdownsFeed];
    await Promise.all(feeds.map((feed) => feed.getState().search(text)));
    // The states are read after both searches have ended, since a snapshot taken before would
    // still hold the old entries.
    const [leagues, races] = [useLeagues.getState(), useThrowdownsFeed.getState()];
    // A count is announced just for a real query that both feeds could read. Blank text or a
    // failed reading clears the message instead of claiming that nothing was found.
    const isTold = text.trim() !== "" && leagues.isRead && races.isRead;
    setFound(isTold ? `${tell(leagues, "league")}, ${tell(races, "throwdown")} found` : "");
  }
  return (
    <div className="relative min-w-44 max-w-72 flex-1">
      <Icon
        name="search"
        size="sm"
        className="absolute start-3 top-1/2 -translate-y-1/2 text-muted-foreground"
      />
      <Input
        size="sm"
        aria-label="Search leagues and throwdowns"
        placeholder="Search leagues and throwdowns…"
        className="text-ellipsis ps-9"
        value={text}
        onChange={(event) => setText(event.target.value)}
        onBlur={() => void search()}
        onKeyDown={(event) => {
          // While an input method is composing, Enter confirms the characters and must not start a
          // search.
          if (event.key === "Enter" && !event.nativeEvent.isComposing) void search();
        }}
      />
      <p role="status" className="sr-only">
        {found}
      </p>
    </div>
  );
}

/**
 * A cursor that isn't null means more pages exist, so the count is a lower bound: one league and
 * no cursor gives "1 league", twenty with a cursor "20 leagues or more".
 */
const tell = (
  { entries, nextCursor }: Pick<Feed<unknown>, "entries" | "nextCursor">,
  noun: string,
) => `${countOf(entries.length, noun)}${nextCursor === null ? "" : " or more"}`;
