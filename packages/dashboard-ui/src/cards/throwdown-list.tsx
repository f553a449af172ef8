/*
 * Renders throwdowns as rows of an `EventList`, which handles failed and empty reads and draws the
 * titles. The line below a title holds a dot, the state in words and the number of racers, with
 * dot and words looked up by `label`.
 */
import { countOf } from "@quillfield/validators/text";
import type { ThrowdownFeedEntry } from "@quillfield/validators/throwdowns";
import type { ReactNode } from "react";
import { EventList } from "./event-list";

export interface ThrowdownItem
  extends Pick<ThrowdownFeedEntry, "id" | "title" | "label" | "scheduledStartAt"> {
  /**
   * A count, not a list: the row names nobody.
   */
  participants: number;
}

/**
 * The `Record` covers every label, so a new one doesn't compile until it has a text here.
 */
const STATE_LABEL: Readonly<Record<ThrowdownItem["label"], string>> = {
  live: "Racing now",
  scheduled: "Scheduled",
  finished: "Finished",
  cancelled: "Cancelled",
};

/**
 * Finished and cancelled can share a colour because the words beside the dot tell them apart. The
 * class names are written out whole, as Tailwind finds classes by scanning the source.
 */
const STATE_DOT: Readonly<Record<ThrowdownItem["label"], string>> = {
  live: "bg-signal-orange",
  scheduled: "bg-signal-blue",
  finished: "bg-muted-foreground",
  cancelled: "bg-muted-foreground",
};

interface ThrowdownListProps {
  throwdowns: readonly ThrowdownItem[] | null;
  renderAction?: (throwdown: ThrowdownItem) => ReactNode;
}

export function ThrowdownList({ throwdowns, renderAction }: ThrowdownListProps) {
  return (
    <EventList
      events={throwdowns}
      failed="Couldn’t load your throwdowns."
      empty="No open races. Start one and send a friend the join code."
      renderAction={renderAction}
    >
      {({ label, participants }) => (
        <>
          <span aria-hidden="true" className={`size-2 rounded-full ${STATE_DOT[label]}`} />
          {STATE_LABEL[label]} · {countOf(participants, "racer")}
        </>
      )}
    </EventList>
  );
}
