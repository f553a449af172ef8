import { cn } from "../cn";
import { Badge } from "../controls/badge";

interface BadgeMedalProps {
  emoji: string;
  title: string;
  description: string;
  earned: boolean;
  earnedLabel?: string;
  className?: string;
}

export function BadgeMedal({
  emoji,
  title,
  description,
  earned,
  earnedLabel = "Earned",
  className,
}: BadgeMedalProps) {
  return (
    <div
      data-slot="badge-medal"
      data-earned={earned}
      className={cn(
        "flex flex-col items-center gap-2 rounded-xl border p-5 text-center",
        earned ? "bg-card" : "border-dashed opacity-60",
        className,
      )}
    >
      <span aria-hidden="true" className={cn("text-4xl leading-none", !earned && "grayscale")}>
        {emoji}
      </span>
      <span className="font-semibold text-sm">{title}</span>
      {/* The card of a badge still to earn is faded as a whole: muted text would be lost in it. */}
      <span className={cn("text-xs leading-relaxed", earned && "text-muted-foreground")}>
        {description}
      </span>
      {!earned && <Badge variant="outline">Locked</Badge>}
      {/* A label that only says the title again is left out. */}
      {earned && earnedLabel !== title && <Badge variant="success">{earnedLabel}</Badge>}
    </div>
  );
}
