import type { KeystrokeLog } from "../keystroke-log";
import type { SessionConfig } from "../session-config";
import { TypingSession } from "../typing-session";

export const config = (overrides: Partial<SessionConfig> = {}): SessionConfig => ({
  sourceText: "ab",
  inputPolicy: "standard",
  mode: "custom",
  language: "en",
  ...overrides,
});

/** Types `[key, time]` pairs; "pause", "resume" and "complete" are actions. */
export function typeRun(
  overrides: Partial<SessionConfig>,
  events: readonly (readonly [key: string, timestampMs: number])[],
): TypingSession {
  const session = new TypingSession(config(overrides));
  for (const [key, timestampMs] of events) {
    if (key === "pause" || key === "resume" || key === "complete") session[key]({ timestampMs });
    else session.handleKey({ key, timestampMs });
  }
  return session;
}

/** Right keys at the given times over a text of one letter, then the end of the run. */
export function steadyLog(times: readonly number[], endMs: number): KeystrokeLog {
  return [
    ...times.map(
      (timestampMs, index) =>
        ({
          kind: "keystroke",
          index,
          expected: "a",
          pressed: "a",
          category: "correct",
          timestampMs,
        }) as const,
    ),
    { kind: "control", action: "complete", timestampMs: endMs },
  ];
}

export const every = (stepMs: number, untilMs: number): number[] =>
  Array.from({ length: Math.floor(untilMs / stepMs) + 1 }, (_, index) => index * stepMs);
