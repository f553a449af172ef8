/*
 * Puts together the page of one competition. The language is settled first, since the passage and
 * the board are both loaded for it; the passage and the state then decide whether an attempt can
 * start. The hero and the rail each have a start button, and both share `canStart` and `start`.
 * Starting hands the passage to the typing screen as a locked challenge that begins by itself.
 */
import { AdCard } from "@quillfield/ads-ui";
import { AnalyticsControl } from "@quillfield/analytics";
import { PageActions, useNewView, useUi } from "@quillfield/app-state";
import { Button, Icon } from "@quillfield/design-system";
import type { CompetitionSummary } from "@quillfield/validators/competitions";
import { useCallback, useEffect } from "react";
import { type BoardBadge, StandingRail } from "../boards/standing-rail";
import { useBoard } from "../boards/use-board";
import { useLanguages } from "../boards/use-languages";
import { competitionCardState } from "../competitions/card-state";
import { useCompetitions } from "../competitions/use-competitions";
import { BoardCard } from "./board-card";
import { CompetitionHero } from "./competition-hero";
import { PassageCard } from "./passage-card";
import { RulesCard } from "./rules-card";
import { usePassage } from "./use-passage";

interface CompetitionDetailProps {
  competition: CompetitionSummary;
  now: number;
  badges: readonly BoardBadge[];
  /** Given when it was opened from its card, whose blob flies into the hero. */
  viewTransitionName?: string | undefined;
  onBack: () => void;
}

/** One competition: its passage, its boards, and the way into a run. */
export function CompetitionDetail({
  competition,
  now,
  badges,
  viewTransitionName,
  onBack,
}: CompetitionDetailProps) {
  const { id } = competition;
  // May differ from the language in the store for one render, until the effect in
  // `useOfferedLanguage` has written it back.
  const language = useOfferedLanguage(competition);
  const languages = useLanguages();
  const passage = usePassage(id, language);
  // Keeps the same function until the id changes; otherwise `useBoard` would be handed a new one
  // with each new `now`.
  const fetchBoard = useCallback(
    (code: string) => useCompetitions.getState().fetchLeaderboard(id, code),
    [id],
  );
  const shown = useBoard(fetchBoard, language);
  useNewView(id);

  // Null while loading, after a failed read, and also when the service answered that there is no
  // text.
  const text = passage.status === "ready" ? passage.value : null;
  const state = competitionCardState(competition, now);
  // Being open isn't enough: the run is typed from `text.body`, so the passage must have arrived
  // as well.
  const canStart = state.kind === "open" && text !== null;
  // Stays null without a language, and the cards then leave the name out of their titles.
  const languageName = language && languages.nameFor(language);

  function start() {
    // Also narrows the type for `text.body` below; the buttons are already disabled in this case.
    if (!text) return;
    useUi
      .getState()
      .openTyping(
        { mode: "challenge", challengeId: id, customText: text.body },
        { autoStart: true, locked: true },
      );
  }

  return (
    <div className="grid @5xl:grid-cols-[minmax(0,1fr)_20rem] items-start gap-6">
      <PageActions>
        <Button
          variant="ghost"
          size="sm"
          className="-ms-3.5"
          analyticsId={AnalyticsControl.CompetitionsBack}
          onClick={onBack}
        >
          <Icon name="prev" size="sm" />
          All competitions
        </Button>
      </PageActions>
      <div className="@container flex min-w-0 flex-col gap-6">
        <CompetitionHero
          competition={competition}
          state={state}
          now={now}
          viewTransitionName={viewTransitionName}
          canStart={canStart}
          onStart={start}
        />
        <PassageCard languageName={languageName} passage={passage} />
        <BoardCard
          shown={shown}
          languageName={languageName}
          languages={languages.resolveAll(competition.languages.map((option) => option.language))}
          language={language}
        />
        <RulesCard competition={competition} />
      </div>
      <StandingRail
        board={shown.status === "ready" ? shown.board : null}
        badges={badges}
        action={
          <Button
            variant="outline"
            size="sm"
            className="w-full"
            disabled={!canStart}
            analyticsId={AnalyticsControl.CompetitionsStartAttempt}
            onClick={start}
          >
            Start attempt
          </Button>
        }
      >
        <AdCard placement="compete-detail" />
      </StandingRail>
    </div>
  );
}

/** The language chosen last, here or on the all-time board, as long as this competition has it. */
function useOfferedLanguage({ languages }: CompetitionSummary): string | null {
  const chosen = useCompetitions((state) => state.language);
  // With "fr" chosen and only "en" and "de" on offer, this gives "en". `select` clears the choice,
  // so a competition opened through it begins with its first language.
  const offered = languages.find(({ language }) => language === chosen) ?? languages[0];
  const language = offered?.language ?? null;
  // Writes the fallback to the store, so that other readers of the language there see the one in
  // use. It settles at once, as the stored language is then among those offered. Without any
  // languages it stores null.
  useEffect(() => useCompetitions.getState().setLanguage(language), [language]);
  return language;
}
