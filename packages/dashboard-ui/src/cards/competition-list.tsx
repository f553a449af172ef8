/*
 * Renders competitions as rows of an `EventList`, which picks the failed or empty text and draws
 * each title. What is added here is the line below the title: the time left, worded by `closesIn`,
 * and the attempts left. With none left, a lock and a text replace the count.
 */
import { Icon } from "@quillfield/design-system";
import type { CompetitionSummary } from "@quillfield/validators/competitions";
import type { ReactNode } from "react";
import { closesIn } from "./duration-texts";
import { EventList } from "./event-list";

export type CompetitionItem = Pick<
  CompetitionSummary,
  "id" | "title" | "endsAt" | "attemptsRemaining" | "attemptsMax"
>;

interface CompetitionListProps {
  /**
   * Null shows the text for a failed read, an empty array the one for nothing open.
   */
  competitions: readonly CompetitionItem[] | null;
  /**
   * In milliseconds on the same clock as `endsAt`, since `closesIn` subtracts one from the other.
   */
  now: number;
  renderAction?: (competition: CompetitionItem) => ReactNode;
}

export function CompetitionList({ competitions, now, renderAction }: CompetitionListProps) {
  return (
    <EventList
      events={competitions}
      failed="Couldn’t load competitions."
      empty="Nothing open right now. A new weekly competition opens every week."
      renderAction={renderAction}
    >
      {({ endsAt, attemptsRemaining, attemptsMax }) => (
        <>
          {closesIn(endsAt, now)}
          <span>·</span>
          {attemptsRemaining <= 0 ? (
            <>
              <Icon name="lock" size="xs" />
              No attempts left
            </>
          ) : (
            <span>
              {attemptsRemaining} of {attemptsMax} attempts left
            </span>
          )}
        </>
      )}
    </EventList>
  );
}
