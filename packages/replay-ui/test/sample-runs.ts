/*
 * Makes sample runs by sending simulated keys through a real TypingSession, then puts the result
 * into the shapes of a list item and a stored session. Chance comes from a generator seeded with
 * the run's number, and time is a plain counter, so the same arguments give the same keys at the
 * same moments. The session's own caret decides which key is due, and typing stops when the
 * session leaves its ready and active states.
 */
import {
  buildSessionAnalysis,
  type KeystrokeLog,
  type SessionConfig,
  TypingSession,
} from "@quillfield/engine";
import {
  type ReplayListItem,
  type SessionGetResult,
  toLocalDay,
} from "@quillfield/validators/sessions";

export interface SampleRun {
  item: ReplayListItem;
  stored: SessionGetResult;
  log: KeystrokeLog;
}

/** Repeatable, so that two visits show the same runs. */
function createRandom(seed: number) {
  // The seed must not be 0, or every number after it would be 0 as well. From a seed of 8 the
  // first state is 386,168, which gives about 0.00018. The products stay far below the largest
  // exact integer, so nothing is lost to rounding.
  let state = seed;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

/** Types a text as a person would: slower on some keys, with slips that are mostly mended. */
export function typeSampleRun(
  number: number,
  sourceText: string,
  overrides: Partial<SessionConfig> = {},
): SampleRun {
  const random = createRandom(number + 7);
  const config: SessionConfig = {
    sourceText,
    inputPolicy: "standard",
    mode: "paragraph",
    language: "en",
    ...overrides,
  };
  const session = new TypingSession(config);
  let timestampMs = 0;
  const press = (key: string, effort = 1) => {
    // A plain key takes 70 to 180 ms, and a slow wave over time stretches or shrinks that by up to
    // 30 percent, which gives 49 to 234 ms. Effort multiplies the whole.
    timestampMs += (70 + 110 * random()) * effort * (1 + 0.3 * Math.sin(timestampMs / 6000));
    session.handleKey({ key, timestampMs });
  };
  while (session.status === "READY" || session.status === "ACTIVE") {
    // Read from the session on each turn, because a slip that isn't mended moves the caret as
    // well.
    const expected = sourceText.charAt(session.state.caret);
    // About 1 key in 29 is preceded by a slip, and 85 percent of the slips are taken back with a
    // slower Backspace before the expected key follows.
    if (random() < 0.035) {
      press(expected === " " ? "n" : "e");
      if (random() < 0.85) press("Backspace", 1.6);
    }
    // Now and then a hesitation of up to 2.5 seconds, added to the time before the next key.
    if (random() < 0.004) timestampMs += 2500 * random();
    press(expected === "\n" ? "Enter" : expected, /[pqxzbv,.;A-Z]/.test(expected) ? 1.9 : 1);
  }

  const { record, log } = session.getResult();
  // Counted back from a fixed moment by 7,300 seconds, a little over two hours, for each number. A
  // higher number is therefore an older run, which tests rely on for their order.
  const endedAt = Date.UTC(2026, 2, 14, 18, 30) - number * 7.3e6;
  // The number fills the last twelve digits, so runs with different numbers have different ids.
  const sessionId = `01890000-0000-7000-8000-${String(number).padStart(12, "0")}`;
  const modeVariant = config.mode;
  const textPreview = sourceText.slice(0, 200);
  // Item and summary share the id, the end time and the preview, so the list and the opened run
  // agree. The sync status goes round with the number: 1 is synced, 2 local, 3 failed and 4 synced
  // again.
  return {
    item: {
      sessionId,
      endedAt,
      mode: config.mode,
      modeVariant,
      wpmNet: record.wpm_net,
      accuracy: record.accuracy,
      durationSeconds: record.duration_seconds,
      textPreview,
      syncStatus: (["synced", "synced", "local", "failed"] as const)[number % 4] ?? "local",
    },
    stored: {
      summary: {
        ...record,
        session_id: sessionId,
        mode_variant: modeVariant,
        text_preview: textPreview,
        local_day: toLocalDay(new Date(endedAt)),
        is_baseline: false,
        is_certification_attempt: false,
        started_at: endedAt - record.duration_seconds * 1000,
        ended_at: endedAt,
      },
      analysis: buildSessionAnalysis(log),
      sourceText,
    },
    log,
  };
}
