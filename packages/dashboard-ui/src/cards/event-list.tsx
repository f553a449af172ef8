import type { ReactNode } from "react";

interface EventListProps<Event> {
  /** Null when they couldn't be read. */
  events: readonly Event[] | null;
  failed: string;
  empty: string;
  /** The line below an event's title. */
  children: (event: Event) => ReactNode;
  renderAction?: ((event: Event) => ReactNode) | undefined;
}

/** Competitions or races, each with a title and a line about how it stands. */
export function EventList<Event extends { id: string; title: string }>({
  events,
  failed,
  empty,
  children,
  renderAction,
}: EventListProps<Event>) {
  if (!events?.length) {
    return <p className="text-muted-foreground text-sm">{events ? empty : failed}</p>;
  }
  return (
    <ul className="flex flex-col divide-y">
      {events.map((event) => (
        <li key={event.id} className="flex items-center gap-3 py-3 first:pt-0 last:pb-0">
          <div className="min-w-0 flex-1">
            <p className="truncate font-medium text-sm">{event.title}</p>
            <p className="mt-0.5 flex flex-wrap items-center gap-1.5 text-muted-foreground text-xs">
              {children(event)}
            </p>
          </div>
          {renderAction?.(event)}
        </li>
      ))}
    </ul>
  );
}
