import type { BadgeMetric } from "@quillfield/validators/badges";

/** What a figure came to at an instant. */
export interface Step {
  at: number;
  figure: number;
}

/** How figures have grown, each from its first step to its last. */
export type FigureSteps = Partial<Record<BadgeMetric, readonly Step[]>>;

interface Deed {
  /** Epoch milliseconds. */
  at: number;
}

const inOrder = <Timed extends Deed>(deeds: readonly Timed[]): Timed[] =>
  deeds.toSorted((one, other) => one.at - other.at);

/** The sum of what each deed counts for. */
export function sumUp<Timed extends Deed>(
  deeds: readonly Timed[],
  countOf: (deed: Timed) => number = () => 1,
): Step[] {
  let figure = 0;
  return inOrder(deeds).map((deed) => {
    figure += countOf(deed);
    return { at: deed.at, figure };
  });
}

/** How many deeds differ, each counting from its first time. */
export const countDifferent = <Timed extends Deed>(
  deeds: readonly Timed[],
  nameOf: (deed: Timed) => string,
): Step[] =>
  sumUp([...Map.groupBy(inOrder(deeds), nameOf).values()].flatMap((same) => same.slice(0, 1)));

/** The best that any deed reached. */
export const findBest = <Timed extends Deed>(
  deeds: readonly Timed[],
  figureOf: (deed: Timed) => number,
): Step[] => {
  let figure = 0;
  return inOrder(deeds).map((deed) => {
    figure = Math.max(figure, figureOf(deed));
    return { at: deed.at, figure };
  });
};
