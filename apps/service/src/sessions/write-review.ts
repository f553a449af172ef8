/*
 * Turns the figures of one run into the sentences of a review, by fixed thresholds and without
 * outside calls or stored state. writeReview first gathers the weak units, the practice words and
 * the comparison with earlier runs, then builds the summary and next steps from them. The focus
 * list also feeds the tip and the roadmap reason, and the comparison feeds the headline, the
 * motivation and the trend note. The thresholds differ from function to function, so changing one
 * can make two parts of a review disagree.
 */
import {
  averageLatency,
  errorRate,
  findOwnKey,
  formatPercent,
  formatWpm,
  mean,
  type SessionAnalysis,
  type WeaknessEntry,
} from "@quillfield/engine";
import type {
  SessionReview,
  SessionReviewFocus,
  SessionSummary,
} from "@quillfield/validators/sessions";
import { countOf } from "@quillfield/validators/text";
import { FINGERS, TIPS } from "../coaching/english-tips";

/** An earlier run of the same kind, the newest first. */
interface EarlierRun {
  /**
   * Compared with wpm_net of the new run, not with its gross speed.
   */
  wpmNet: number;
  accuracy: number;
}

/**
 * A unit is slow above this multiple of the typical time: with 200 ms as typical, 251 ms is slow
 * and 250 ms is not.
 */
const SLOW = 1.25;
const TARGET_LENGTH = 40;

const list = new Intl.ListFormat("en");

/**
 * Spaces and line breaks would be invisible between quotation marks, so they get signs. The cut
 * comes last and keeps at most 40 characters.
 */
const visible = (unit: string) =>
  unit.replaceAll(" ", "␣").replaceAll("\n", "⏎").slice(0, TARGET_LENGTH);

function duration(seconds: number) {
  // Rounding comes before the split into minutes, so 119.6 seconds gives 2 minutes and not 1
  // minute 60 seconds. A run of 0.3 seconds counts as 1 second.
  const whole = Math.max(1, Math.round(seconds));
  if (whole < 60) return countOf(whole, "second");
  const rest = whole % 60;
  return `${countOf(Math.floor(whole / 60), "minute")}${rest ? ` ${countOf(rest, "second")}` : ""}`;
}

/**
 * Each entry keeps the raw unit beside its visible form, because findTip needs the real key.
 * writeReview removes it from the result.
 */
function findFocus(analysis: SessionAnalysis): (SessionReviewFocus & { unit: string })[] {
  const typicalOf = (units: SessionAnalysis["keys"]) => {
    // Units that were never timed would distort the mean, so they are left out. With none timed,
    // the typical time is 0.
    const measured = Object.values(units).filter(({ latencyCount }) => latencyCount > 0);
    return measured.length > 0 ? mean(measured.map(averageLatency)) : 0;
  };

  const pick = (entries: WeaknessEntry[], units: SessionAnalysis["keys"], count: number) => {
    const typical = typicalOf(units);
    // Keeps the order in which the analysis lists its weak units and takes the first that were
    // missed or slow.
    return entries
      .filter((entry) => entry.errorRate > 0 || entry.avgLatencyMs > typical * SLOW)
      .slice(0, count)
      .map((entry) => {
        // Turns the rate back into a count: 0.25 of 8 attempts gives 2. A small rate can round to
        // 0, and then the pace is given as the reason instead.
        const missed = Math.round(entry.errorRate * entry.attempts);
        const slow = entry.avgLatencyMs > typical * SLOW;
        const pace = `${Math.round(entry.avgLatencyMs)} ms on average, against ${Math.round(typical)} ms for the others`;
        const misses = `missed ${missed} of ${countOf(entry.attempts, "time")}`;
        const why = missed > 0 && slow ? `${misses}, and ${pace}` : missed > 0 ? misses : pace;
        return { unit: entry.unit, target: visible(entry.unit), why: `${why}.` };
      });
  };

  // At most three units in all, and at most two of them keys. Places left over pass on: one key
  // leaves two places for pairs, and words get what the pairs don't use.
  const keys = pick(analysis.weakKeys, analysis.keys, 2);
  const bigrams = pick(analysis.weakBigrams, analysis.bigrams, 3 - keys.length);
  const words = pick(analysis.weakWords, analysis.words, 3 - keys.length - bigrams.length);
  return [...keys, ...bigrams, ...words];
}

/** Words of this run that had the most trouble for their number, to be typed again. */
function findPracticeWords({ words }: SessionAnalysis) {
  // Takes words of 3 to 16 characters with at least one error. The sort is by errors for each
  // attempt, so a word missed once in two tries comes before one missed twice in ten.
  return Object.entries(words)
    .filter(([word, unit]) => word.length > 2 && word.length <= 16 && unit.errors > 0)
    .sort(([, first], [, second]) => errorRate(second) - errorRate(first))
    .slice(0, 5)
    .map(([word]) => word);
}

function findStrengths(summary: SessionSummary, analysis: SessionAnalysis) {
  const strengths: string[] = [];
  // A run without keystrokes has no errors either, and must not be praised for it.
  if (summary.uncorrected_errors === 0 && summary.total_keystrokes > 0) {
    strengths.push(
      summary.error_count === 0
        ? "Every keystroke was right at once."
        : "You left no error in the text.",
    );
  }
  // Needs at least one error, since a run without any has already been praised for that above.
  if (summary.accuracy >= 97 && summary.error_count > 0) {
    strengths.push(`${formatPercent(summary.accuracy)}% of your keystrokes were right at once.`);
  }
  if (summary.consistency !== null && summary.consistency >= 80) {
    strengths.push("Your pace stayed even from start to end, which is what long texts ask for.");
  }
  // Three timings are the least for a pair to count, so that one lucky stroke doesn't win.
  const [fastest] = Object.entries(analysis.bigrams)
    .filter(([, unit]) => unit.latencyCount >= 3 && unit.errors === 0)
    .sort(([, first], [, second]) => averageLatency(first) - averageLatency(second));
  if (fastest) {
    const [pair, unit] = fastest;
    strengths.push(
      `“${visible(pair)}” is your quickest pair: ${Math.round(averageLatency(unit))} ms, without a miss.`,
    );
  }
  // Up to four can be gathered. The quickest pair is added last, so it is the one that gives way.
  return strengths.slice(0, 3);
}

function compare(summary: SessionSummary, earlier: readonly EarlierRun[]) {
  // Without this, the mean would have no values, and every on an empty list would call a first run
  // the best.
  if (earlier.length === 0) return { isBest: false, note: "" };
  const usual = mean(earlier.map(({ wpmNet }) => wpmNet));
  const usualAccuracy = mean(earlier.map(({ accuracy }) => accuracy));
  const runs = earlier.length === 1 ? "your last run" : `your last ${earlier.length} runs`;
  // Both speeds are rounded before the subtraction, so the difference fits the whole numbers: 59.6
  // against 60.4 is 60 against 60 and counts as equally fast.
  const faster = Math.round(summary.wpm_net) - Math.round(usual);
  const speed =
    faster === 0
      ? `As fast as ${runs} of this kind`
      : `${Math.abs(faster)} WPM ${faster > 0 ? "faster" : "slower"} than ${runs} of this kind`;
  // A difference in percentage points; below half a point, either way, it counts as the same.
  const cleaner = summary.accuracy - usualAccuracy;
  const accuracy =
    Math.abs(cleaner) < 0.5
      ? "with the same accuracy"
      : `with ${cleaner > 0 ? "better" : "lower"} accuracy (${formatPercent(summary.accuracy)}% against ${formatPercent(usualAccuracy)}%)`;
  // Uses the unrounded speeds and has to beat each earlier run, so a tie is not a best.
  return {
    isBest: earlier.every(({ wpmNet }) => summary.wpm_net > wpmNet),
    note: `${speed}, ${accuracy}.`,
  };
}

function findHeadline(summary: SessionSummary, isBest: boolean) {
  // The order decides: a fastest run at 88% accuracy still gets this headline, while one at 93% is
  // named the fastest.
  if (summary.accuracy < 90) return "Your fingers are ahead of your eyes";
  if (isBest) return "Your fastest run of this kind so far";
  if (summary.accuracy < 95) return "Good pace, and a few keys that cost you time";
  if (summary.consistency !== null && summary.consistency < 65) {
    return "Accurate, with some stops and starts";
  }
  return summary.accuracy >= 98 ? "Clean and in control" : "A solid run with little to mend";
}

/**
 * Accuracy comes first, then an uneven pace, and only then the weak key. Without a key that the
 * layout knows, the general tip is given.
 */
function findTip(summary: SessionSummary, focusKey: string | undefined) {
  if (summary.accuracy < 92) {
    return TIPS.hurry;
  }
  if (summary.consistency !== null && summary.consistency < 65) {
    return TIPS.stops;
  }
  const key = findOwnKey(focusKey ?? "", summary.keyboard_layout);
  if (key?.shifted) {
    return `Hold Shift for “${focusKey}” with the hand that doesn’t type it, and let go only after the key.`;
  }
  return focusKey && key ? TIPS.key(focusKey, FINGERS[key.finger]) : TIPS.ease;
}

/** A coach's reading of one run, from its own figures. */
export function writeReview(
  summary: SessionSummary,
  analysis: SessionAnalysis,
  earlier: readonly EarlierRun[],
): SessionReview {
  const focus = findFocus(analysis);
  const practiceWords = findPracticeWords(analysis);
  const { isBest, note } = compare(summary, earlier);
  const wrong = summary.error_count;

  const sentences = [
    `You typed ${formatWpm(summary.wpm_net)} WPM at ${formatPercent(summary.accuracy)}% accuracy for ${duration(summary.duration_seconds)}.`,
    wrong === 0
      ? "Not one keystroke went wrong."
      : `${countOf(wrong, "keystroke")} of ${summary.total_keystrokes} went wrong${
          summary.uncorrected_errors > 0
            ? `, and ${countOf(summary.uncorrected_errors, "error")} stayed in the text, which takes away from your net speed`
            : wrong === 1
              ? ", and you corrected it; it still counts against accuracy"
              : ", and you corrected them all; they still count against accuracy"
        }.`,
  ];
  // Net speed falls with errors left in the text, so the sentence appears only when they cost at
  // least 3 WPM.
  if (summary.wpm_gross - summary.wpm_net >= 3) {
    sentences.push(
      `Without the errors left standing, the same keystrokes would have made ${formatWpm(summary.wpm_gross)} WPM.`,
    );
  }

  const nextSteps: string[] = [];
  if (summary.accuracy < 96) {
    // Takes 85% of the net speed to the nearest 5: 62 WPM gives 52.7 and so 55. The lower bound of
    // 10 keeps very slow runs from getting a target of 0 or 5.
    const target = Math.max(10, Math.round((summary.wpm_net * 0.85) / 5) * 5);
    nextSteps.push(`Type three short runs at about ${target} WPM, aiming for 97% accuracy.`);
  }
  if (practiceWords.length > 0) {
    nextSteps.push(
      `Type ${practiceWords.length === 1 ? "this word" : "these"} as a custom text, ten times over: ${practiceWords.join(" ")}`,
    );
  }
  // Runs only when neither step above applied, so the list is never empty.
  if (nextSteps.length === 0) {
    nextSteps.push("Take a longer text next and hold this accuracy to its end.");
  }

  // The tip takes the first focus unit that is a single character and not whitespace; a space
  // trims to an empty string and is passed over. The roadmap reason needs two units, because its
  // sentence is in the plural.
  return {
    headline: findHeadline(summary, isBest),
    summary: sentences.join(" "),
    strengths: findStrengths(summary, analysis),
    focus: focus.map(({ target, why }) => ({ target, why })),
    nextSteps,
    tip: findTip(summary, focus.find(({ unit }) => unit.length === 1 && unit.trim())?.unit),
    motivation: isBest
      ? "That is a new mark to build on."
      : "Ten minutes a day do more than an hour at the weekend.",
    roadmapReason:
      focus.length >= 2
        ? `${list.format(focus.map(({ target }) => `“${target}”`))} need practice on several days rather than one more run.`
        : "",
    trendNote: note,
  };
}
