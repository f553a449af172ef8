/*
 * Runs one typing session as a state machine and records it as a log. Typed text passes a guard,
 * is classified against the input state, and then goes to the log, that state and the live figures
 * in step. The first text to be scored starts the run; filling the text or calling complete() ends
 * it, and the final record is computed from the log. Host times are stored relative to the start,
 * and subtracting the finished pauses gives active time.
 */
import {
  applyBackspace,
  applyRecord,
  classifyChar,
  createInputState,
  type InputSnapshot,
  type InputState,
  isComplete,
  snapshot,
} from "./input-state";
import type { ControlRecord, KeystrokeLog, KeystrokeRecord } from "./keystroke-log";
import { type LiveMetrics, LiveProjection } from "./live-projection";
import type { SessionConfig } from "./session-config";
import { buildSessionRecord, type SessionRecord } from "./session-record";

export const DEFAULT_TAB_WIDTH = 4;

/**
 * PAUSED goes back to ACTIVE through resume(). The last three are final: no method leads out of
 * them.
 */
export type SessionStatus =
  "READY" | "ACTIVE" | "PAUSED" | "COMPLETE" | "ABANDONED" | "INVALIDATED";

/**
 * A refusal doesn't always mean that nothing was logged: the two Backspace reasons,
 * "nothing-to-delete" and "typewriter-backspace-disabled", come after the record is written.
 */
type RejectionReason =
  | "ignored-key"
  | "tab-outside-code-mode"
  | "empty-composition"
  | "no-scoreable-input"
  | "session-not-started"
  | "nothing-to-delete"
  | "typewriter-backspace-disabled"
  | "not-active"
  | "not-paused"
  | "session-paused"
  | "session-complete"
  | "session-abandoned"
  | "session-invalidated";

export type ApplyResult =
  { readonly applied: true } | { readonly applied: false; readonly reason: RejectionReason };

export interface SessionResult {
  record: SessionRecord;
  log: KeystrokeLog;
}

interface Timed {
  timestampMs: number;
}

/**
 * One object is shared by all successful calls, so it is frozen.
 */
export const APPLIED: ApplyResult = Object.freeze({ applied: true });

export function rejected(reason: RejectionReason): ApplyResult {
  return { applied: false, reason };
}

/** One code point that a key types: neither a control character nor a key's name. */
export function isPrintableChar(key: string): boolean {
  const code = key.codePointAt(0);
  if (code === undefined || code < 32 || code === 127) return false;
  // Characters above 0xffff take two UTF-16 units, others one. "Enter" starts with an ordinary
  // letter but has length 5, so it fails here.
  return key.length === (code > 0xffff ? 2 : 1);
}

/**
 * Scores one run over one text. It reads no clock: every event carries the host's timestamp, which
 * must never run backwards, or the run is invalidated.
 */
export class TypingSession {
  readonly config: SessionConfig;
  /** Read it, never change it: the log and the live figures would part from it. */
  readonly state: InputState;
  /**
   * Times in it count from the first scored key and still include pauses.
   */
  readonly log: KeystrokeLog = [];
  private readonly live = new LiveProjection();
  private statusInternal: SessionStatus = "READY";
  /**
   * Host time of the first scored input; undefined until then.
   */
  private startRaw: number | undefined;
  /**
   * Starts at minus infinity so that the first event can carry any ordinary time.
   */
  private lastRaw = Number.NEGATIVE_INFINITY;
  /**
   * Holds finished pauses only; resume() adds each one as it ends.
   */
  private pausedTotalMs = 0;
  private pauseStartRaw: number | undefined;
  /**
   * The active time at which live figures are read. It only grows.
   */
  private lastActiveMs = 0;
  private resultCache: SessionResult | undefined;
  private invalidReasonInternal: string | undefined;

  constructor(config: SessionConfig) {
    this.config = config;
    this.state = createInputState(config);
  }

  get status(): SessionStatus {
    return this.statusInternal;
  }

  get invalidReason(): string | undefined {
    return this.invalidReasonInternal;
  }

  /** `key` is a key name ("Enter", "Tab", "Backspace", "Shift") or the character it produced. */
  handleKey({ key, timestampMs }: Timed & { key: string }): ApplyResult {
    // Handed over before the guard, since a Backspace ahead of the start must be refused without a
    // clock check.
    if (key === "Backspace") return this.handleBackspace({ timestampMs });
    // Before the key is looked at: even an ignored key shows that the clock ran backwards.
    const refusal = this.guardRecordedEvent(timestampMs);
    if (refusal) return refusal;

    // The text holds "\n" where the key is called "Enter", so the character and the label are
    // passed separately.
    if (key === "Enter") return this.scoreChars(["\n"], "Enter", timestampMs, false);
    if (key === "Tab") {
      if (this.config.mode !== "code") return rejected("tab-outside-code-mode");
      const spaces = new Array<string>(this.config.tabWidth ?? DEFAULT_TAB_WIDTH).fill(" ");
      return this.scoreChars(spaces, "Tab", timestampMs, false);
    }
    if (!isPrintableChar(key)) return rejected("ignored-key");
    return this.scoreChars([key], undefined, timestampMs, false);
  }

  /** Text committed by an input method or a dead key. */
  commitComposition({ text, timestampMs }: Timed & { text: string }): ApplyResult {
    const refusal = this.guardRecordedEvent(timestampMs);
    if (refusal) return refusal;
    if (text === "") return rejected("empty-composition");
    // Spreading splits by code point, which keeps a surrogate pair in one piece.
    return this.scoreChars([...text], undefined, timestampMs, true);
  }

  /** Logged even when it changes nothing, once the run has started. */
  handleBackspace({ timestampMs }: Timed): ApplyResult {
    if (this.statusInternal === "READY") return rejected("session-not-started");
    const refusal = this.guardRecordedEvent(timestampMs);
    if (refusal) return refusal;

    // Written before the deletion, so the index is the caret position from which Backspace was
    // pressed.
    this.log.push({
      kind: "keystroke",
      index: this.state.caret,
      expected: "",
      pressed: "Backspace",
      category: "backspace",
      timestampMs: this.logTime(timestampMs),
    });
    this.lastRaw = timestampMs;
    if (applyBackspace(this.state) !== "none") return APPLIED;
    return rejected(
      this.config.inputPolicy === "typewriter"
        ? "typewriter-backspace-disabled"
        : "nothing-to-delete",
    );
  }

  pause({ timestampMs }: Timed): ApplyResult {
    // Checked before the clock, so a call in the wrong state can't invalidate the run.
    if (this.statusInternal !== "ACTIVE") return rejected("not-active");
    const refusal = this.guardMonotonic(timestampMs);
    if (refusal) return refusal;

    this.logControl("pause", this.logTime(timestampMs));
    this.pauseStartRaw = timestampMs;
    this.lastRaw = timestampMs;
    this.statusInternal = "PAUSED";
    return APPLIED;
  }

  resume({ timestampMs }: Timed): ApplyResult {
    if (this.statusInternal !== "PAUSED") return rejected("not-paused");
    const refusal = this.guardMonotonic(timestampMs);
    if (refusal) return refusal;

    // Has to come before the window restart, which needs the new total. With a start at 0, a pause
    // at 2000 and a resume at 50,000, 48,000 is added and the window restarts at active time 2000.
    this.pausedTotalMs += timestampMs - (this.pauseStartRaw ?? timestampMs);
    this.pauseStartRaw = undefined;
    const logMs = this.logTime(timestampMs);
    this.logControl("resume", logMs);
    this.live.restartWindow(logMs - this.pausedTotalMs);
    this.lastRaw = timestampMs;
    this.statusInternal = "ACTIVE";
    return APPLIED;
  }

  /** Ends an active run now, wherever the caret stands. */
  complete({ timestampMs }: Timed): ApplyResult {
    // A paused run must be resumed first, so each pause in a completed log has its end.
    if (this.statusInternal !== "ACTIVE") return rejected("not-active");
    const refusal = this.guardMonotonic(timestampMs);
    if (refusal) return refusal;

    this.lastRaw = timestampMs;
    this.finish(this.logTime(timestampMs));
    return APPLIED;
  }

  abandon(): ApplyResult {
    // Allowed before the start and during a pause too. Nothing is logged, and no result is made.
    const refusal = this.refuseEnded();
    if (refusal) return refusal;
    this.statusInternal = "ABANDONED";
    return APPLIED;
  }

  /** Moves the live figures on between keys; a late tick is harmless. */
  tick(timestampMs: number): void {
    // During a pause the total lacks the time of the open pause, which would be counted as active.
    if (this.statusInternal !== "ACTIVE") return;
    this.lastActiveMs = Math.max(this.lastActiveMs, this.logTime(timestampMs) - this.pausedTotalMs);
  }

  getInputState(): InputSnapshot {
    return snapshot(this.state);
  }

  getLiveMetrics(): LiveMetrics {
    // Uses the time of the last key or tick, so without ticks the figures stand still between
    // keys.
    return this.live.metricsAt(this.lastActiveMs);
  }

  getResult(): SessionResult {
    if (this.statusInternal !== "COMPLETE" || !this.resultCache) {
      throw new Error("getResult() requires COMPLETE status");
    }
    return this.resultCache;
  }

  private guardRecordedEvent(timestampMs: number): ApplyResult | undefined {
    if (this.statusInternal === "PAUSED") return rejected("session-paused");
    // Ended runs are refused before the clock is checked, so a late event with an early time can't
    // turn a complete run into an invalidated one. READY passes, which lets the first key in.
    return this.refuseEnded() ?? this.guardMonotonic(timestampMs);
  }

  private refuseEnded(): ApplyResult | undefined {
    switch (this.statusInternal) {
      case "COMPLETE":
        return rejected("session-complete");
      case "ABANDONED":
        return rejected("session-abandoned");
      case "INVALIDATED":
        return rejected("session-invalidated");
      default:
        return undefined;
    }
  }

  private guardMonotonic(timestampMs: number): ApplyResult | undefined {
    // Equal times pass. NaN fails the comparison and so invalidates the run.
    if (timestampMs >= this.lastRaw) return undefined;
    this.statusInternal = "INVALIDATED";
    this.invalidReasonInternal = "clock-anomaly: non-monotonic timestamp";
    return rejected("session-invalidated");
  }

  private scoreChars(
    characters: readonly string[],
    label: string | undefined,
    timestampMs: number,
    composition: boolean,
  ): ApplyResult {
    // Must precede logTime, which measures from this start; the first key is thus logged at 0.
    if (this.startRaw === undefined) {
      this.startRaw = timestampMs;
      this.statusInternal = "ACTIVE";
    }
    const logMs = this.logTime(timestampMs);
    const activeMs = logMs - this.pausedTotalMs;

    let scored = 0;
    for (const character of characters) {
      // Classified one at a time, because each applied record changes the state that the next
      // character is judged against.
      const pending = classifyChar(this.state, character);
      // The text has no place for this character, so the rest is dropped; what was scored before
      // it stays.
      if (!pending) break;
      const record: KeystrokeRecord = {
        kind: "keystroke",
        index: pending.index,
        expected: pending.expected,
        // Surplus text is replayed from the log, so it holds what was typed, not the key's name.
        pressed: pending.category === "extra" ? character : (label ?? character),
        category: pending.category,
        timestampMs: logMs,
      };
      if (composition) record.composition = true;
      this.log.push(record);
      // computeMetrics replays these same records through applyRecord, so the final count of
      // uncorrected errors follows from what was applied here.
      applyRecord(this.state, record);
      this.live.pushKeystroke(record.category, activeMs);
      scored += 1;
    }

    this.lastRaw = timestampMs;
    this.lastActiveMs = Math.max(this.lastActiveMs, activeMs);
    if (scored === 0) return rejected("no-scoreable-input");
    // Checked after the whole batch, and the end gets the time of the last key.
    if (isComplete(this.state)) this.finish(logMs);
    return APPLIED;
  }

  private finish(logMs: number): void {
    // Logged first, because the duration in the record is taken from this entry.
    this.logControl("complete", logMs);
    // Each log entry is copied, so later changes to the session's own log don't reach the result.
    this.resultCache = {
      record: buildSessionRecord(this.log, this.config),
      log: this.log.map((record) => ({ ...record })),
    };
    // Set last: if building the record throws, the run isn't marked complete.
    this.statusInternal = "COMPLETE";
  }

  private logControl(action: ControlRecord["action"], timestampMs: number): void {
    this.log.push({ kind: "control", action, timestampMs });
  }

  private logTime(timestampMs: number): number {
    // Before the start this gives 0 for any finite time.
    return timestampMs - (this.startRaw ?? timestampMs);
  }
}
