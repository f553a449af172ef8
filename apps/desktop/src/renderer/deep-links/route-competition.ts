import { useUi } from "@quillfield/app-state";
import { type CancelSignal, NEVER_CANCELLED } from "./cancel-signal";
import type { CompetitionTarget } from "./deep-link-targets";

export const COMPETITION_UNAVAILABLE =
  "That competition isn't open right now — it may have closed or not started yet.";
export const COMPETITION_TEXT_UNAVAILABLE =
  "Couldn't load that competition's text. Try again in a moment.";

/** Opens the competition and, where an attempt is left, starts it at once. */
export async function routeCompetition(
  target: CompetitionTarget,
  link: { competitionId: string; language: string | null },
  signal: CancelSignal = NEVER_CANCELLED,
): Promise<void> {
  const { setActiveScreen, openTyping } = useUi.getState();
  target.setDeepLinkError(null);
  setActiveScreen("competitions");
  await target.refresh();
  if (signal.cancelled) return;

  const competition = target.current().find(({ id }) => id === link.competitionId);
  if (!competition) {
    target.setDeepLinkError(COMPETITION_UNAVAILABLE);
    return;
  }
  target.select(competition.id);
  const offered = competition.languages.map(({ language }) => language);
  const language = offered.find((code) => code === link.language) ?? offered[0] ?? null;
  target.setLanguage(language);
  if (language === null || competition.attemptsRemaining === 0) return;

  const text = await target.fetchText(competition.id, language).catch(() => null);
  if (signal.cancelled) return;
  if (!text) {
    target.setDeepLinkError(COMPETITION_TEXT_UNAVAILABLE);
    return;
  }
  openTyping(
    { mode: "challenge", challengeId: competition.id, customText: text.body },
    { autoStart: true, locked: true },
  );
}
