import { BaseSequencer, type TestSpecification } from "vitest/node";

/**
 * The files that take longest, which would hold up the end if they began late. Those that wait for
 * typing alternate with those that keep the processor busy, so that they run side by side.
 */
const LONGEST = [
  "whole-app.e2e",
  "roadmap.e2e",
  "first-run.e2e",
  "races.e2e",
  "sign-in.e2e",
  "lifecycle.e2e",
  "typing.e2e",
  "games.e2e",
  "screens.e2e",
  "machines.e2e",
  "hostile-games.e2e",
  "competitions.e2e",
  "academy.e2e",
  "gallery.e2e",
  "after-a-run.e2e",
  "months.e2e",
  "windows.e2e",
  "first-run-left.e2e",
  "undisturbed.test",
  "races.test",
  "every-badge.test",
  "sync.test",
  "roadmap.test",
];

/** On a fresh checkout the test runner knows no durations, and would go by the files' sizes. */
export class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    const rankOf = ({ moduleId, project }: TestSpecification) => {
      const rank = LONGEST.findIndex((name) => moduleId.includes(`/${name}.`));
      const group = project.config.sequence.groupOrder * (LONGEST.length + 1);
      return group + (rank < 0 ? LONGEST.length : rank);
    };
    return sorted.toSorted((one, other) => rankOf(one) - rankOf(other));
  }
}
