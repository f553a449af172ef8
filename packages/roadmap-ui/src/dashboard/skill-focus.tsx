/*
 * Lists the skills in the order given, each with its drill count, minutes, accuracy and a bar.
 * Most figures are printed as the report holds them; the bars are scaled here, against the largest
 * share in the list, so the biggest skill spans the full width.
 */
import { cn, Icon } from "@quillfield/design-system";
import { BAR, type RoadmapSkillReport, skillLabel } from "@quillfield/roadmap";
import { countOf } from "@quillfield/validators/text";

/** What the plan trains, and how much of it each skill takes up. */
export function SkillFocus({ skills }: { skills: readonly RoadmapSkillReport[] }) {
  // Returning here also keeps Math.max below from running on an empty list, which would give
  // -Infinity.
  if (skills.length === 0) {
    return (
      <p className="text-muted-foreground text-sm">
        Once your plan is written, the skills it targets appear here.
      </p>
    );
  }
  // Shares of 0.4 and 0.1 give bars 100% and 25% wide. If every share is 0, the check for zero
  // further down gives a width of 0% instead of NaN.
  const largest = Math.max(...skills.map(({ share }) => share));
  return (
    <ul className="flex flex-col gap-4">
      {skills.map(({ skill, drills, doneDrills, minutes, share, avgAccuracy, flaggedWeak }) => {
        // One class colours both the faint track and the solid part, so a flagged skill changes
        // both together.
        const bar = flaggedWeak ? BAR.regressed : BAR.other;
        return (
          <li key={skill} className="flex flex-col gap-1.5">
            <p className="flex items-center gap-2 text-sm">
              <span className="font-medium">{skillLabel(skill)}</span>
              {flaggedWeak && (
                <span className="flex items-center gap-1 text-signal-amber text-xs">
                  <Icon name="warning" size={14} />
                  watch this
                </span>
              )}
              <span className="ms-auto text-muted-foreground text-xs tabular-nums">
                {doneDrills}/{drills}
              </span>
            </p>
            {/* As long as the skill's share of the plan, and solid as far as it is done. */}
            <div
              className="relative h-1.5 overflow-hidden rounded-full"
              style={{ width: `${largest === 0 ? 0 : (share / largest) * 100}%` }}
            >
              <div className={cn("absolute inset-0 opacity-30", bar)} />
              <div
                className={cn("relative h-full rounded-full", bar)}
                style={{ width: `${drills === 0 ? 0 : (doneDrills / drills) * 100}%` }}
              />
            </div>
            <p className="text-muted-foreground text-xs">
              {countOf(drills, "drill")} · {minutes} min
              {avgAccuracy !== null && ` · ${Math.round(avgAccuracy)}% so far`}
            </p>
          </li>
        );
      })}
    </ul>
  );
}
