import { weekTint } from "@quillfield/roadmap";

const WEEKS = [1, 2, 3, 4];
const DAYS = [1, 2, 3, 4, 5];

/** A plan before it is written: four weeks of five days, the first of them next. */
export const PlanPreview = () => (
  <div className="grid w-80 grid-cols-5 gap-3">
    {WEEKS.flatMap((week) =>
      DAYS.map((day) => (
        <span
          key={`${week} ${day}`}
          className="aspect-square rounded-xl"
          style={{ backgroundColor: weekTint(week, week === 1 && day === 1 ? 100 : 40) }}
        />
      )),
    )}
  </div>
);
