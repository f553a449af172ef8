import { AdCard } from "@quillfield/ads-ui";
import { AnalyticsControl } from "@quillfield/analytics";
import { useUi } from "@quillfield/app-state";
import {
  Button,
  type ButtonProps,
  EmptyState,
  SectionCard,
  useReducedMotion,
} from "@quillfield/design-system";
import { useEffect } from "react";
import { BoardTable } from "../boards/board-table";
import { LanguagePicker } from "../boards/language-picker";
import { Podium } from "../boards/podium";
import { resolveBoardLanguage } from "../boards/resolve-board-language";
import { type BoardBadge, StandingRail } from "../boards/standing-rail";
import { useBoard } from "../boards/use-board";
import { useEmptyBoardText } from "../boards/use-empty-board-text";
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
  const { board, loading } = useBoard(fetchOverall, language);
  const emptyText = useEmptyBoardText(language && nameFor(language));
  const reducedMotion = useReducedMotion();
  useEffect(() => {
    if (!isRead) return;
    const codes = languages.map(({ code }) => code);
    setLanguage(resolveBoardLanguage(useCompetitions.getState().language, codes));
  }, [isRead, languages, setLanguage]);

  const entries = board?.entries ?? [];
  const me = board?.me ?? null;
  return (
    <div className="grid @5xl:grid-cols-[minmax(0,1fr)_20rem] gap-6">
      <div className="@container flex min-w-0 flex-col gap-6">
        <div className="flex flex-col gap-4">
          <p className="text-muted-foreground">
            Every player’s best competition run, all time. One board per language.
          </p>
          <LanguagePicker languages={languages} current={language} onSelect={setLanguage} />
        </div>
        {loading || language === null ? (
          <p className="text-muted-foreground text-sm">Loading…</p>
        ) : entries.length === 0 ? (
          <EmptyState title={emptyText} action={<CompeteNow />} />
        ) : (
          <>
            <Podium key={language} entries={entries} me={me} reducedMotion={reducedMotion} />
            <SectionCard title="The board">
              <BoardTable entries={entries} me={me} />
            </SectionCard>
          </>
        )}
      </div>
      <StandingRail
        entries={entries}
        me={me}
        badges={badges}
        action={
          <CompeteNow variant={entries.length === 0 ? "outline" : "default"} className="w-full" />
        }
      >
        <AdCard placement="global-view" />
      </StandingRail>
    </div>
  );
}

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
