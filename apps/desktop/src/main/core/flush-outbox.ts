import type { ActiveContext, Identity } from "./identity";

export type FlushResult = "sent" | "dropped" | "failed";

/** What tells a flush whose rows may go out. */
export type FlushIdentity = Pick<Identity, "getActiveContext" | "watch" | "withFixedProfile">;

/**
 * Sends what is queued for the active profile, row by row; other profiles' rows wait for their
 * turn. A row leaves the queue when it was sent or has to be given up.
 */
export async function flushOutbox<Row>({
  identity,
  list,
  send,
  drop,
  countRetry,
}: {
  identity: FlushIdentity;
  list: (owner: ActiveContext) => Row[];
  send: (row: Row) => Promise<FlushResult>;
  drop: (row: Row) => void;
  countRetry: (row: Row) => void;
}): Promise<Record<FlushResult, number>> {
  const outcome = { sent: 0, dropped: 0, failed: 0 };
  const watch = identity.watch();
  const owner = await identity.getActiveContext();
  if (!owner) return outcome;

  for (const row of list(owner)) {
    // One turn a row: a profile switch needn't wait for them all, and ends the run.
    const result = await identity.withFixedProfile(async () =>
      watch.isSameProfile() ? send(row) : null,
    );
    if (result === null || !watch.isSameUser()) break;
    if (result === "failed") countRetry(row);
    else drop(row);
    outcome[result]++;
  }
  return outcome;
}
