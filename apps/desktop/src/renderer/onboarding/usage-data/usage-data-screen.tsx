/*
 * Asks whether usage data may be sent, beside a figure and two lists of what is and isn't. The
 * platform's channel decides how: with two buttons of the app's own, or with one that leads to the
 * system's dialog. An answer goes to the consent store's choose first, and only then does next
 * move the flow on. Where the system refuses, a note with a button of its own comes in between.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import type { AnalyticsConsentValue } from "@quillfield/validators/analytics";
import { useState } from "react";
import { useAnalyticsConsent } from "../../analytics/use-analytics-consent";
import { KeycapButton } from "../parts/keycap-button";
import { Rise } from "../parts/rise";
import { ScreenBody, ScreenCaption, ScreenLabel, ScreenTitle } from "../parts/screen-text";
import { SplitScreen } from "../parts/split-screen";
import { useOnboarding } from "../use-onboarding";
import { CARD_WIDTH, DataGate } from "./data-gate";
import { SentList } from "./sent-list";
import {
  asksThroughSystem,
  NEVER_SENT,
  SENT,
  STORE_DISCLOSURE,
  SYSTEM_PROMPT,
} from "./usage-data-copy";

/**
 * The parts rise in reading order: title at 0 ms, text at 80, buttons at 160, their note at 220,
 * then the captions. The card comes at 120, and its second list of marks starts at 1100, after the
 * first list's last at 900.
 */
export function UsageDataScreen({ titleId }: { titleId: string }) {
  const platform = useOnboarding((state) => state.platform);
  // Both are needed for the notice below: until loaded is true, configured isn't yet taken as an
  // answer, so the notice can't appear too early.
  const { loaded, configured } = useAnalyticsConsent();
  // Undefined for a channel without an entry, in which case the box is left out.
  const disclosure = STORE_DISCLOSURE[platform.channel];
  return (
    <SplitScreen
      left={
        <>
          <Rise>
            <ScreenTitle id={titleId}>Help us improve Quillfield?</ScreenTitle>
          </Rise>
          <Rise delay={80}>
            <ScreenBody>
              We’d like to send anonymised usage events to Google Analytics — which screens get
              used, which drills get finished. Never your typed text, never your replays, never
              anything that identifies you.
            </ScreenBody>
          </Rise>
          {asksThroughSystem(platform) ? <SystemPromptChoice /> : <Choice />}
          {loaded && !configured && (
            <Rise delay={260}>
              <ScreenCaption>
                This build has no analytics configured, so nothing is sent either way. Your answer
                is remembered for a build that can.
              </ScreenCaption>
            </Rise>
          )}
          {disclosure && (
            <Rise delay={280} className="flex flex-col gap-1.5 rounded-xl border bg-card p-4">
              <ScreenLabel>{disclosure.label}</ScreenLabel>
              <ScreenCaption>{disclosure.note}</ScreenCaption>
            </Rise>
          )}
        </>
      }
      right={
        <Rise delay={120} className="flex justify-end">
          <div
            className="overflow-hidden rounded-2xl border bg-card shadow-sm"
            style={{ width: CARD_WIDTH }}
          >
            <DataGate />
            <div className="grid grid-cols-2 divide-x">
              <SentList heading="What we send" items={SENT} sent startDelay={500} />
              <SentList
                heading="What we never send"
                items={NEVER_SENT}
                sent={false}
                startDelay={1100}
              />
            </div>
          </div>
        </Rise>
      }
    />
  );
}

function Choice() {
  const next = useOnboarding((state) => state.next);
  const choose = useAnalyticsConsent((state) => state.choose);
  // Accepting and declining both lead on. The step is read from the store after the wait, because
  // a value from the render would still say "usageData". The first click's next changes the step
  // before it waits for anything, so the second click finds it changed and stops.
  const answer = async (value: AnalyticsConsentValue) => {
    await choose(value);
    // A double click answers twice, and mustn't pass over the next step.
    if (useOnboarding.getState().step === "usageData") await next();
  };
  return (
    <>
      <Rise delay={160} className="flex gap-3">
        <KeycapButton
          analyticsId={AnalyticsControl.ConsentAccept}
          onClick={() => void answer("granted")}
        >
          Share usage data
        </KeycapButton>
        <KeycapButton
          variant="outline"
          analyticsId={AnalyticsControl.ConsentReject}
          onClick={() => void answer("denied")}
        >
          No thanks
        </KeycapButton>
      </Rise>
      <Rise delay={220}>
        <ScreenCaption>Change this any time in Settings → Preferences.</ScreenCaption>
      </Rise>
    </>
  );
}

/** One button: the choice itself is made in the system's own dialog. */
function SystemPromptChoice() {
  const next = useOnboarding((state) => state.next);
  const { choose, tracking } = useAnalyticsConsent();
  // Goes from "asking" to "pending" on the click, and to "blocked" if the system's answer isn't a
  // grant. After a grant the flow simply leaves the screen.
  const [phase, setPhase] = useState<"asking" | "pending" | "blocked">("asking");
  // A refusal from before this screen, for which the note is shown at once and choose isn't
  // called.
  const wasRefused = tracking === "denied" || tracking === "restricted";

  // An earlier refusal counts only while asking. During "pending" the waiting button stays, even
  // if tracking turns to "denied" before choose has answered.
  if (phase === "blocked" || (phase === "asking" && wasRefused)) {
    return (
      <Rise delay={160} className="flex flex-col items-start gap-5">
        <ScreenBody className="text-base">{SYSTEM_PROMPT.blockedNote}</ScreenBody>
        <KeycapButton
          autoFocus
          analyticsId={AnalyticsControl.OnboardingTrackingBlockedContinue}
          onClick={() => void next()}
        >
          Continue
        </KeycapButton>
      </Rise>
    );
  }

  // Setting "pending" first disables the button, so a second click can't ask again while the
  // system's dialog is open.
  const ask = async () => {
    setPhase("pending");
    // What was asked for isn't what counts: choose answers with the value that holds afterwards,
    // and anything but "granted" leads to the note.
    if ((await choose("granted")) === "granted") await next();
    else setPhase("blocked");
  };
  return (
    <>
      <Rise delay={160}>
        <KeycapButton
          autoFocus
          disabled={phase === "pending"}
          analyticsId={AnalyticsControl.OnboardingTrackingContinue}
          onClick={() => void ask()}
        >
          {phase === "pending" ? SYSTEM_PROMPT.pendingLabel : SYSTEM_PROMPT.label}
        </KeycapButton>
      </Rise>
      <Rise delay={220}>
        <ScreenCaption>{SYSTEM_PROMPT.note}</ScreenCaption>
      </Rise>
    </>
  );
}
