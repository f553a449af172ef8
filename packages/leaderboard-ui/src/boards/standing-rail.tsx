import { SectionCard } from "@quillfield/design-system";
import {
  type CompetitionLeaderboardEntry,
  type CompetitionLeaderboardResponse,
  gapToNextRank,
} from "@quillfield/validators/competitions";
import type { ReactNode } from "react";
import { entryFigures } from "./entry-figures";

/** A badge that competitions earn. */
export interface BoardBadge {
  id: string;
  emoji: string;
  title: string;
  description: string;
}

interface StandingRailProps {
  /** Null while it isn't known. */
  board: Pick<CompetitionLeaderboardResponse, "entries" | "me"> | null;
  badges: readonly BoardBadge[];
  /** What the user can do about it. */
  action: ReactNode;
  /** Stands below. */
  children?: ReactNode;
}

/** How the user stands on a board, and what there is to win. */
export const StandingRail = ({ board, badges, action, children }: StandingRailProps) => (
  // Under the page in two columns, the badges beside all the rest.
  <div className="grid min-w-0 @3xl:grid-cols-2 @5xl:grid-cols-1 items-start gap-6 @5xl:side-rail">
    <SectionCard title="Your standing">
      {board?.me ? (
        <Standing me={board.me} gap={gapToNextRank(board.entries, board.me)} />
      ) : (
        <p className="text-muted-foreground text-sm">
          {board
            ? "No ranked run yet. One competition entry puts you on this board."
            : "Your rank appears here with the scores."}
        </p>
      )}
      {action}
    </SectionCard>
    <SectionCard title="What you’re playing for" className="@5xl:row-span-1 @3xl:row-span-2">
      <ul className="flex flex-col gap-3">
        {badges.map(({ id, emoji, title, description }) => (
          <li key={id} className="flex items-center gap-3">
            <span aria-hidden="true" className="text-2xl leading-none">
              {emoji}
            </span>
            <div className="min-w-0">
              <p className="font-medium text-sm">{title}</p>
              <p className="text-muted-foreground text-xs">{description}</p>
            </div>
          </li>
        ))}
      </ul>
    </SectionCard>
    {children}
  </div>
);

interface StandingProps {
  me: CompetitionLeaderboardEntry;
  /** What is missing to the rank above, where that is known. */
  gap: number | null;
}

const Standing = ({ me, gap }: StandingProps) => (
  <div className="flex flex-col gap-1 text-sm tabular-nums">
    <p className="flex items-baseline gap-2">
      <span className="font-display font-extrabold text-4xl leading-none tracking-tight">
        #{me.rank}
      </span>
      <span className="text-muted-foreground">{Math.round(me.score)} pts</span>
    </p>
    <p className="text-muted-foreground">{entryFigures(me)}</p>
    {gap !== null && (
      <p>
        <strong>+{gap.toFixed(1)}</strong> to reach #{me.rank - 1}.
      </p>
    )}
    {me.rank === 1 && <p>You hold first. Everyone else is chasing this number.</p>}
  </div>
);
