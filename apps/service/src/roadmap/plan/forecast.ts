import { clamp, mean } from "@quillfield/engine";
import type { Measurement, Reading } from "../assessment/measure-typing";

const DOUBT = 4;
const LEAST_ACCURACY = 70;

/**
 * What this typist would do on a text today, judged by how much of it is made of their weak keys.
 * A text full of one of them is harder than what the assessment measured.
 */
export function createForecast({
  wpm,
  accuracy,
  typing,
}: {
  wpm: number;
  accuracy: number;
  typing: Measurement;
}) {
  const usualRate = typing.misses / (typing.tries || 1);
  const likelyRate = ({ misses, tries }: Reading) => (misses + DOUBT * usualRate) / (tries + DOUBT);
  const readings = new Map(typing.keys.map((key) => [key.unit, key]));
  const typed = typing.keys.reduce((sum, { tries }) => sum + tries, 0) || 1;
  const usualMs =
    typing.typicalMs + typing.keys.reduce((sum, key) => sum + key.cost * key.tries, 0) / typed;

  return (text: string): { wpm: number; accuracy: number } => {
    const keys = [...text.toLowerCase()].flatMap((letter) => readings.get(letter) ?? []);
    if (keys.length === 0) return { wpm, accuracy };
    const strokeMs = typing.typicalMs + mean(keys.map(({ cost }) => cost));
    const missRate = mean(keys.map(likelyRate));
    return {
      wpm: strokeMs > 0 ? (wpm * usualMs) / strokeMs : wpm,
      accuracy: clamp(accuracy - (missRate - usualRate) * 100, LEAST_ACCURACY, 100),
    };
  };
}
