import { toast } from "@quillfield/design-system";

/** A race is announced at most so long before its start. */
const RACE_NOTICE_MS = 5 * 60_000;
const raceNotices = new Map<string, ReturnType<typeof setTimeout>>();

const raceNoticeId = (throwdownId: string) => `race-${throwdownId}`;

export function dismissRaceNotice(throwdownId: string): void {
  const id = raceNoticeId(throwdownId);
  clearTimeout(raceNotices.get(id));
  if (raceNotices.delete(id)) toast.dismiss(id);
}

/** One notice for each race, the latest, and none once the race has begun. Answers the toast's id. */
export function keepRaceNotice(throwdownId: string): string {
  const id = raceNoticeId(throwdownId);
  clearTimeout(raceNotices.get(id));
  // The toast's own clock stands still while nobody looks at the window.
  raceNotices.set(id, setTimeout(dismissRaceNotice, RACE_NOTICE_MS, throwdownId));
  return id;
}
