/*
 * Shows the all-time board of one language, as a podium and a table, beside a rail that is there
 * in each state. The language lives in the competitions store and may be null at first. Once the
 * list of languages is read, an effect settles on one of them, and useBoard is given that choice.
 * A pick by the user goes straight to the store.
 */
import { AdCard } from "@quillfield/ads-ui";
import { AnalyticsControl } from "@quillfield/analytics";
import { useKeptFresh, useUi } from "@quillfield/app-state";
import {
  Button,
  type ButtonProps,
  EmptyState,
  SectionCard,
  useReducedMotion,
} from "@quillfield/design-system";
import { useEffect } from "react";
import { BoardTable } from "../boards/board-table";
import { emptyBoardText, useUnreadBoardText } from "../boards/board-texts";
import { LanguagePicker } from "../boards/language-picker";
import { Podium } from "../boards/podium";
import { resolveBoardLanguage } from "../boards/resolve-board-language";
import { type BoardBadge, StandingRail } from "../boards/standing-rail";
import { useBoard } from "../boards/use-board";
import { useLanguages } from "../boards/use-languages";
import { useCompetitions } from "../competitions/use-competitions";

interface GlobalLeaderboardScreenProps {
  /** What competitions earn. */
  badges: readonly BoardBadge[];
}

/** Every player's best competition run, one board for each language. */
export function GlobalLeaderboardScreen({ badges }: GlobalLeaderboardScreenProps) {
  const language = useCompetitions((state) => state.language);
  const setLanguage = useCompetitions((state) => state.setLanguage);
  const fetchOverall = useCompetitions((state) => state.fetchOverall);
  const { languages, isRead, nameFor } = useLanguages();
  const { status, board } = useBoard(fetchOverall, language);
  const unreadText = useUnreadBoardText();
  const reducedMotion = useReducedMotion();
  useEffect(() => {
    // Until the languages are read, an empty list means nothing yet, so the choice waits.
    if (!isRead) return;
    // Read from the store and not from the render: the effect then needn't depend on the language,
    // and runs when the list changes instead of after each pick.
    const current = useCompetitions.getState().language;
    // No list at all is one that couldn't be read: it says nothing about the language chosen last.
    if (languages.length === 0 && current !== null) return;
    const codes = languages.map(({ code }) => code);
    // With the languages of the tests, a stored "de" stays, while "eo", which isn't active, and
    // null both become "en".
    setLanguage(resolveBoardLanguage(current, codes));
  }, [isRead, languages, setLanguage]);

  // The boards load again with the competitions.
  useKeptFresh(useCompetitions.getState().refresh);

  // The order of the cases matters. Loading also covers a language that isn't chosen yet, so the
  // later cases needn't deal with null. Unread comes before empty, because a board that couldn't
  // be read mustn't be announced as one without scores. The podium's key mounts a new one for each
  // language, so it carries no state over from the board before.
  return (
    <div className="grid @5xl:grid-cols-[minmax(0,1fr)_20rem] gap-6">
      <div className="@container flex min-w-0 flex-col gap-6">
        <div className="flex flex-col gap-4">
          <p className="text-muted-foreground">
            Every player’s best competition run, all time. One board per language.
          </p>
          <LanguagePicker languages={languages} current={language} onSelect={setLanguage} />
        </div>
        {status === "loading" || language === null ? (
          <p className="text-muted-foreground text-sm">Loading…</p>
        ) : status === "unread" ? (
          <EmptyState title={unreadText} />
        ) : board.entries.length === 0 ? (
          <EmptyState title={emptyBoardText(nameFor(language))} action={<CompeteNow />} />
        ) : (
          <>
            <Podium
              key={language}
              entries={board.entries}
              me={board.me}
              reducedMotion={reducedMotion}
            />
            <SectionCard title="The board">
              <BoardTable entries={board.entries} me={board.me} />
            </SectionCard>
          </>
        )}
      </div>
      <StandingRail
        board={board}
        badges={badges}
        action={
          <CompeteNow variant={board?.entries.length ? "default" : "outline"} className="w-full" />
        }
      >
        <AdCard placement="global-view" />
      </StandingRail>
    </div>
  );
}

/**
 * The props are spread last, so the rail can set a variant and a width, while their type keeps the
 * click and the analytics id out of a caller's reach. In the rail it is outlined as long as the
 * board is missing or has no entries.
 */
const CompeteNow = (props: Pick<ButtonProps, "variant" | "className">) => (
  <Button
    size="sm"
    analyticsId={AnalyticsControl.GlobalLeaderboardCompeteNow}
    onClick={() => useUi.getState().setActiveScreen("competitions")}
    {...props}
  >
    Compete now
  </Button>
);
