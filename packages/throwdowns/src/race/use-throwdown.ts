import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import type { ThrowdownServerMessage } from "@quillfield/validators/throwdowns";
import { create } from "zustand";
import { useServerClock } from "../time/use-server-clock";
import { initialRaceState, type RaceState } from "./race-state";
import { reduceThrowdown } from "./reduce-throwdown";

interface RaceStore extends RaceState {
  /** What the track last told the room didn't go out, and nothing has come in since. */
  isCutOff: boolean;
  reset(): void;
  setActiveId(throwdownId: string): void;
  enterTrack(): void;
  /** Back to the lobby. A race that has just ended keeps its results on screen. */
  leaveTrack(): void;
  setDeepLinkError(message: string | null): void;
  applyMessage(frame: ThrowdownServerMessage): void;
}

/** The race that the user is in. */
export const useThrowdown = create<RaceStore>()((set, get) => ({
  ...initialRaceState(),
  isCutOff: false,
  reset: () => set({ ...initialRaceState(), isCutOff: false }),
  setActiveId: (activeId) => set({ activeId }),
  enterTrack: () => set({ entered: true, phase: "race" }),
  leaveTrack: () =>
    set(({ phase }) => ({ entered: false, phase: phase === "race" ? "lobby" : phase })),
  setDeepLinkError: (deepLinkError) => set({ deepLinkError }),
  applyMessage(frame) {
    // First, so that no countdown is drawn by the wrong clock.
    if ("serverNow" in frame) useServerClock.getState().setFromServerNow(frame.serverNow);
    const before = get();
    set({ ...reduceThrowdown(before, frame), isCutOff: false });
    if (frame.type === "results" && before.phase !== "results") reportFinish(before, frame);
  },
}));

function reportFinish(
  { you }: RaceState,
  { standings }: Extract<ThrowdownServerMessage, { type: "results" }>,
): void {
  const own = standings.find(({ userId }) => userId === you?.userId);
  if (own) analytics.track(AnalyticsEvent.ThrowdownRaceFinished, { position: own.finishRank });
}
