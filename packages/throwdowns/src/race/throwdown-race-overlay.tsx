/*
 * Shows the race while the phase is "race", and asks before the user leaves or ends it. A single
 * value holds which question is open, so there is never more than one, and the track stays mounted
 * behind it. A confirmed question is closed first, and then the room is told.
 */
import { AnalyticsSheet } from "@quillfield/analytics";
import { TypingLayer } from "@quillfield/typing-ui";
import { useState } from "react";
import { ConfirmEndRaceModal, ConfirmLeaveRaceModal } from "./confirm-race-action";
import { leaveRace, tellRoom } from "./race-room";
import { ThrowdownRace } from "./race-view";
import { useThrowdown } from "./use-throwdown";

/** Covers the window while the user is on the track. */
export function ThrowdownRaceOverlay() {
  const isRacing = useThrowdown((state) => state.phase === "race");
  return isRacing ? <Track /> : null;
}

function Track() {
  const [asks, setAsks] = useState<"leave" | "end" | null>(null);
  const close = () => setAsks(null);
  return (
    <TypingLayer
      label="Throwdown race"
      analyticsSheet={AnalyticsSheet.ThrowdownRace}
      onClose={(event) => {
        // While a question is open the request is dropped, so it can't swap one question for the
        // other. The event is optional, and without one no modifier key can hold the request back.
        if (asks || event?.metaKey || event?.ctrlKey || event?.altKey) return;
        // The question that opens now would be answered by the same key.
        event?.stopImmediatePropagation();
        setAsks("leave");
      }}
    >
      <ThrowdownRace onLeave={() => setAsks("leave")} onEnd={() => setAsks("end")} />
      <ConfirmLeaveRaceModal
        open={asks === "leave"}
        focusAfter={typingInput}
        onCancel={close}
        onConfirm={() => {
          close();
          void leaveRace();
        }}
      />
      <ConfirmEndRaceModal
        open={asks === "end"}
        focusAfter={typingInput}
        onCancel={close}
        onConfirm={() => {
          close();
          tellRoom({ type: "end_race" });
        }}
      />
    </TypingLayer>
  );
}

/**
 * Looked up when focus is to go back, not kept from earlier. It depends on the input's exact label
 * and gives null if there is no such input.
 */
const typingInput = () => document.querySelector<HTMLElement>("[aria-label='Typing input']");
