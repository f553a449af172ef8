/**
 * Lays out a run's net speed, accuracy and consistency as a definition list, rounding the numbers
 * only as they are shown. A null consistency is left out, while a 0 still gets its place.
 */
export interface RunFigures {
  wpmNet: number;
  /** From 0 to 100, as is the consistency. */
  accuracy: number;
  consistency: number | null;
}

/** What a run came to. */
export const Figures = ({ wpmNet, accuracy, consistency }: RunFigures) => (
  <dl className="flex flex-wrap gap-x-8 gap-y-4">
    <Figure label="net wpm" value={Math.round(wpmNet)} />
    <Figure label="accuracy" value={`${Math.round(accuracy)}%`} />
    {consistency !== null && <Figure label="consistency" value={Math.round(consistency)} />}
  </dl>
);

/**
 * The term precedes its value in the markup, as a definition list requires; the reversed column
 * puts the value on top on screen.
 */
const Figure = ({ label, value }: { label: string; value: string | number }) => (
  <div className="flex flex-col-reverse gap-1">
    <dt className="font-medium text-muted-foreground text-xs uppercase tracking-wider">{label}</dt>
    <dd className="font-display font-extrabold text-4xl tabular-nums leading-none">{value}</dd>
  </div>
);
