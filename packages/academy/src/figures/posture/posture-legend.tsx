/*
 * Renders the key to the posture figure as a numbered list in one or two columns, followed by a
 * note on sources. The numbers come from the position in a constant list, not from the figure's
 * own data, so the two have to be kept in step by hand.
 */
import { signal } from "@quillfield/design-system/data-colors";

/**
 * Pairs of name and rule. The first entry is number 1, so inserting or moving one shifts the
 * numbers after it and calls for the same change in the figure's callouts. Names must differ, as
 * they also serve as React keys.
 */
const POSTURE_KEY = [
  ["Head & eyes", "Top of the screen just below eye level, never above it."],
  ["Shoulders", "Down and relaxed. The upper arm hangs; elbows in at the ribs."],
  ["Elbows", "The keyboard sits at, or just below, your seated elbow."],
  ["Wrists", "Straight and floating. Rest the palm heel only between bursts."],
  ["Hands", "Fingers curved, the B key on your midline."],
  ["Torso", "Reclined into the backrest, with lumbar support 15–25 cm above the pan."],
  ["Hips & seat", "Seat 38–56 cm high, with 1–5 cm clear behind the knee."],
  ["Knees", "Level with the hips, or a little lower."],
  ["Feet", "Whole sole flat on the floor. A box under them if they dangle."],
] as const;

/** Names what the numbers on the posture figure stand for. */
export function PostureLegend() {
  // The discs use the same amber and dark slate as the callouts in the drawing, so a reader can
  // match them.
  return (
    <div className="flex flex-col gap-3">
      <ol className="grid @3xl:grid-cols-2 gap-x-6 gap-y-2">
        {POSTURE_KEY.map(([name, rule], at) => (
          <li key={name} className="flex gap-2.5 text-muted-foreground text-sm leading-5">
            <span
              className="grid size-5 shrink-0 place-items-center rounded-full font-extrabold text-[10px] leading-none"
              style={{ backgroundColor: signal.amber, color: signal.slateDark }}
            >
              {at + 1}
            </span>
            <span>
              <strong className="text-foreground">{name}</strong>: {rule}
            </span>
          </li>
        ))}
      </ol>
      <p className="text-muted-foreground text-xs italic">
        Clearances from ANSI/HFES 100-2007, ISO 11226:2000, OSHA, HSE INDG36 and Cornell CUErgo. The
        table below gives each target with its own source.
      </p>
    </div>
  );
}
