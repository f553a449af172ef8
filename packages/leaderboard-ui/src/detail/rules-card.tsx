/*
 * Shows the rules of one competition in a card.
 */
import { SectionCard } from "@quillfield/design-system";
import type { CompetitionSummary } from "@quillfield/validators/competitions";

/**
 * An undefined locale means the runtime's own, so the order of the date and the clock follow the
 * reader, as does the time zone. The instant is in epoch milliseconds.
 */
const formatInstant = (at: number): string =>
  new Date(at).toLocaleString(undefined, { dateStyle: "medium", timeStyle: "short" });

interface RulesCardProps {
  competition: Pick<CompetitionSummary, "startsAt" | "endsAt" | "attemptsMax">;
}

export const RulesCard = ({ competition: { startsAt, endsAt, attemptsMax } }: RulesCardProps) => (
  <SectionCard title="Rules">
    <ul className="flex flex-col gap-2 text-muted-foreground text-sm">
      <li>
        Window: {formatInstant(startsAt)} – {formatInstant(endsAt)}
      </li>
      <li>Attempts allowed: {attemptsMax}, across all languages.</li>
      <li>Boards are per language. Score = WPM × (accuracy ÷ 100) × difficulty.</li>
    </ul>
  </SectionCard>
);
