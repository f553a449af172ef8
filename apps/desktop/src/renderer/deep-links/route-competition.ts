import { useUi } from "@quillfield/app-state";
import type { CancelSignal } from "./cancel-signal";

export const COMPETITION_UNAVAILABLE =
  "That competition isn't open right now — it may have closed or not started yet.";
export const COMPETITIONS_UNREAD =
  "Couldn't load the competitions. Check your connection and open the link again.";
export const COMPETITION_TEXT_UNAVAILABLE =
  "Couldn't load that competition's text. Try again in a moment.";

/** Opens the competition and, where an attempt is left, starts it at once. */
export async function routeCompetition(
  link: { competitionId: string; language: string | null },
  signal: CancelSignal,
): Promise<void> {
  const { useCompetitions } = await import("@quillfield/leaderboard-ui");
  if (signal.cancelled) return;
  const { setDeepLinkError, refresh, select, setLanguage, fetchText } = useCompetitions.getState();
  const { setActiveScreen, openTyping } = useUi.getState();
  setDeepLinkError(null);
  setActiveScreen("competitions");
  await refresh();
  if (signal.cancelled) return;

  const { current, isRead } = useCompetitions.getState();
  const competition = current.find(({ id }) => id === link.competitionId);
  if (!competition) {
    setDeepLinkError(isRead ? COMPETITION_UNAVAILABLE : COMPETITIONS_UNREAD);
    return;
  }
  select(competition.id);
  const offered = competition.languages.map(({ language }) => language);
  const language = offered.find((code) => code === link.language) ?? offered[0] ?? null;
  setLanguage(language);
  if (language === null || competition.attemptsRemaining === 0) return;

  const text = await fetchText(competition.id, language).catch(() => null);
  if (signal.cancelled) return;
  if (!text) {
    setDeepLinkError(COMPETITION_TEXT_UNAVAILABLE);
    return;
  }
  openTyping(
    { mode: "challenge", challengeId: competition.id, customText: text.body },
    { autoStart: true, locked: true },
  );
}
