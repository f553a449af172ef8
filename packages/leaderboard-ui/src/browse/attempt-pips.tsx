import { cn } from "@quillfield/design-system";
import { attemptsLeft } from "../competitions/card-state";

interface AttemptPipsProps {
  used: number;
  max: number;
}

/** One dot for each attempt, filled while it is still to be had. */
export function AttemptPips({ used, max }: AttemptPipsProps) {
  const left = attemptsLeft({ attemptsUsed: used, attemptsMax: max });
  const label = `${left} of ${max} attempts left`;
  return (
    <span role="img" aria-label={label} title={label} className="flex gap-1.5">
      {Array.from({ length: max }, (_, index) => (
        <span
          // biome-ignore lint/suspicious/noArrayIndexKey: the dots are alike and keep their places.
          key={index}
          className={cn("size-2 rounded-full", index < left ? "bg-primary" : "bg-foreground/15")}
        />
      ))}
    </span>
  );
}
