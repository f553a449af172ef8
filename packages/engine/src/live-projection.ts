import type { KeystrokeCategory } from "./keystroke-log";
import { clamp } from "./numbers";
import { MIN_MEASURABLE_MS, WINDOW_MS, wordsPerMinute } from "./rolling-speed";

export interface LiveMetrics {
  /** Speed over the last ten seconds, or since the start or the last resume. */
  liveWpm: number;
  /** Speed over the whole run so far. */
  grossWpm: number;
  accuracy: number | null;
  elapsedMs: number;
}

/** The figures of a run in progress, at a cost that doesn't grow with the run. */
export class LiveProjection {
  private readonly correctTimes: number[] = [];
  private head = 0;
  private kTotal = 0;
  private kCorrect = 0;
  private windowFloor = 0;

  pushKeystroke(category: KeystrokeCategory, activeMs: number): void {
    if (category === "backspace") return;
    this.kTotal += 1;
    if (category !== "correct") return;
    this.kCorrect += 1;
    this.correctTimes.push(activeMs);
  }

  restartWindow(activeMs: number): void {
    this.windowFloor = activeMs;
  }

  /** Must not be asked for an earlier time than before, or than that of the last key. */
  metricsAt(nowMs: number): LiveMetrics {
    const measurable = nowMs >= MIN_MEASURABLE_MS;
    return {
      liveWpm: measurable ? this.rollingSpeed(nowMs) : 0,
      grossWpm: measurable ? wordsPerMinute(this.kCorrect, nowMs) : 0,
      accuracy: this.kTotal === 0 ? null : clamp((this.kCorrect / this.kTotal) * 100, 0, 100),
      elapsedMs: nowMs,
    };
  }

  private rollingSpeed(nowMs: number): number {
    const length = Math.min(WINDOW_MS, nowMs - this.windowFloor, nowMs);
    if (length <= 0) return 0;
    const { correctTimes } = this;
    while (
      this.head < correctTimes.length &&
      (correctTimes[this.head] as number) <= nowMs - length
    ) {
      this.head += 1;
    }
    return wordsPerMinute(correctTimes.length - this.head, length);
  }
}
