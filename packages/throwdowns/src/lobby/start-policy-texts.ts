import type { StartPolicy } from "@quillfield/validators/throwdowns";

interface PolicyTexts {
  /** Before its time: what a race does when too few are there. */
  start: string;
  /** Above the countdown and below it, while the race waits for a second player. */
  graceLabel: string;
  grace: string;
}

const TEXTS: Record<StartPolicy, PolicyTexts> = {
  exact: {
    start: "Starts on time whoever is here.",
    graceLabel: "Retrying in",
    grace: "Waiting for more players.",
  },
  grace_then_start: {
    start: "If fewer than 2 are here, waits 5 minutes then starts anyway.",
    graceLabel: "Starts anyway in",
    grace: "Waiting for more players — the race starts automatically either way.",
  },
  require_players: {
    start: "If fewer than 2 are here, waits 5 minutes then cancels.",
    graceLabel: "Cancels in",
    grace: "Waiting for more players — the race is cancelled if nobody else joins.",
  },
};

export const QUORUM_RESTORED_EXPLAINER =
  "Enough players are here — the race starts at the countdown.";

export const startPolicyExplainer = (policy: StartPolicy | null): string =>
  TEXTS[policy ?? "require_players"].start;
export const gracePolicyLabel = (policy: StartPolicy | null): string =>
  TEXTS[policy ?? "exact"].graceLabel;
export const gracePolicyExplainer = (policy: StartPolicy | null): string =>
  TEXTS[policy ?? "exact"].grace;
