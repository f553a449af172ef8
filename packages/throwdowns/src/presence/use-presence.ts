import { createAnswerGuard, getApi, onPresenceMessage } from "@quillfield/app-state";
import { create } from "zustand";

interface Presence {
  online: ReadonlySet<string>;
  setRoster(userIds: readonly string[]): void;
  applyPatch(userId: string, isOnline: boolean): void;
  isOnline(userId: string): boolean;
}

/** Who is online, kept up to date while `connectPresence` is bound. */
export const usePresence = create<Presence>()((set, get) => ({
  online: new Set(),
  setRoster: (userIds) => set({ online: new Set(userIds) }),
  applyPatch(userId, isOnline) {
    const online = new Set(get().online);
    if (isOnline) online.add(userId);
    else online.delete(userId);
    set({ online });
  },
  isOnline: (userId) => get().online.has(userId),
}));

/** Answers how to stop. */
export function connectPresence(): () => void {
  const { setRoster, applyPatch } = usePresence.getState();
  // What was known from an earlier visit is out of date; a roster that comes meanwhile is not.
  const answers = createAnswerGuard();
  const isCurrent = answers.expect();
  const stop = onPresenceMessage((message) => {
    if (message.type === "roster") {
      answers.drop();
      setRoster(message.online);
    } else if (message.type === "patch") {
      applyPatch(message.userId, message.online);
    }
  });
  getApi()
    .presence.snapshot()
    .then(({ online }) => {
      if (isCurrent()) setRoster(online);
    })
    .catch(() => {});
  return () => {
    answers.drop();
    stop();
  };
}
