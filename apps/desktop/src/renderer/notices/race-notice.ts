import { getApi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";

/** A race is announced at most so long before its start. */
const RACE_NOTICE_MS = 5 * 60_000;
const CHECK_MS = 5_000;
const raceNotices = new Map<string, ReturnType<typeof setInterval>>();

const raceNoticeId = (throwdownId: string) => `race-${throwdownId}`;

export function dismissRaceNotice(throwdownId: string): void {
  const id = raceNoticeId(throwdownId);
  clearInterval(raceNotices.get(id));
  if (raceNotices.delete(id)) toast.dismiss(id);
}

/**
 * One notice for each race, the latest, and none once the race has begun, is over or was called
 * off. Answers the toast's id.
 */
export function keepRaceNotice(throwdownId: string): string {
  const id = raceNoticeId(throwdownId);
  clearInterval(raceNotices.get(id));
  // The toast's own clock stands still while nobody looks at the window.
  const endsAt = Date.now() + RACE_NOTICE_MS;
  const check = async () => {
    if (Date.now() >= endsAt || (await isOver(throwdownId))) dismissRaceNotice(throwdownId);
  };
  raceNotices.set(id, setInterval(check, CHECK_MS));
  return id;
}

/** Whether nobody can take part any more. Nothing is known while the service is away. */
async function isOver(throwdownId: string): Promise<boolean> {
  const answer = await getApi()
    .throwdown.live({ ids: [throwdownId] })
    .catch(() => null);
  if (!answer) return false;
  const status = answer.throwdowns.find(({ id }) => id === throwdownId)?.status;
  return status !== "waiting" && status !== "racing";
}
