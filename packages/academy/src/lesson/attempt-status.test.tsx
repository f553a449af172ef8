// @vitest-environment jsdom
import { render } from "@testing-library/react";
import { expect, test } from "vitest";
import { useAcademy } from "../store/use-academy";
import { AttemptStatus } from "./attempt-status";

// Ordinary rounding would show 94.7 as 95 beside a verdict of accuracy short. 12.6 still rounds up
// to 13.
test.each([
  [12.6, 94.7, "Last run 13 WPM · 94% — accuracy short"],
  [5.7, 96.5, "Last run 5 WPM · 97% — speed short"],
])("a run of %d WPM at %d%% doesn't read as one that met its target", (wpmNet, accuracy, text) => {
  const verdict = accuracy < 95 ? "accuracy_short" : "speed_short";
  const run = { lessonOrdinal: 1, screenOrdinal: 1, wpmNet, accuracy, verdict };
  // The component reads just recentAttempts from the dashboard here, so the cast lets a partial
  // one stand in.
  useAcademy.setState({ dashboard: { recentAttempts: [run] } as never });
  const { container } = render(<AttemptStatus lessonOrdinal={1} screenOrdinal={1} />);
  expect(container.textContent).toBe(text);
});
