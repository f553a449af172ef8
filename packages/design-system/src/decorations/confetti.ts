import { create } from "canvas-confetti";
import { signal } from "../charts/data-colors";

/**
 * One burst over the whole window; nothing for a user who prefers reduced motion. Answers a function
 * that clears what still falls.
 */
export function burstConfetti(): () => void {
  // Without its worker, which the page's policy doesn't let it start.
  const fire = create(undefined, { resize: true, useWorker: false, disableForReducedMotion: true });
  void fire({
    particleCount: 120,
    spread: 70,
    origin: { y: 0.6 },
    colors: ["#ECBB22", signal.blue, signal.emerald, signal.pink, signal.orange],
  });
  return fire.reset;
}
