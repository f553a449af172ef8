/*
 * Lists participants below their number, each with a dot that tells whether they are online. The
 * names come from the caller, while each dot reads the presence store by itself.
 */
import { cn } from "@quillfield/design-system";
import type { ThrowdownParticipant } from "@quillfield/validators/throwdowns";
import { usePresence } from "../presence/use-presence";

/**
 * An empty list still shows the heading, as "Participants (0)", with a line of text in place of
 * the list.
 */
export function Participants({ participants }: { participants: readonly ThrowdownParticipant[] }) {
  return (
    <div className="flex flex-col gap-2">
      <p className="font-medium text-muted-foreground text-xs">
        Participants ({participants.length})
      </p>
      {participants.length === 0 ? (
        <p className="text-muted-foreground text-sm italic">No participants yet</p>
      ) : (
        <ul className="flex flex-wrap gap-x-4 gap-y-1.5">
          {participants.map(({ userId, displayName }) => (
            <li key={userId} className="flex min-w-0 items-center gap-1.5 text-sm">
              <PresenceDot userId={userId} />
              <span className="truncate">{displayName}</span>
            </li>
          ))}
        </ul>
      )}
    </div>
  );
}

/**
 * A component of its own because a hook can't be called inside the map over a list whose length
 * may change.
 */
function PresenceDot({ userId }: { userId: string }) {
  // Selects one boolean for this user rather than the whole online set.
  const isOnline = usePresence(({ online }) => online.has(userId));
  return (
    <span
      role="img"
      aria-label={isOnline ? "online" : "offline"}
      className={cn(
        "size-2 shrink-0 rounded-full",
        isOnline ? "bg-signal-emerald" : "bg-muted-foreground/35",
      )}
    />
  );
}
