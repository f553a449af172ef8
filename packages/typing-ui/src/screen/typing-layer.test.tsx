// @vitest-environment jsdom
import { AnalyticsSheet } from "@quillfield/analytics";
import { focusHeading } from "@quillfield/design-system";
import { cleanup, render, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { TypingLayer } from "./typing-layer";

afterEach(cleanup);

/**
 * The name is the key, so closing "Run" while "Race" stays open keeps the layer of "Race" mounted.
 */
function Shell({ open }: { open: readonly string[] }) {
  return (
    <>
      <h1>Library</h1>
      <button type="button">Start</button>
      {open.map((name) => (
        <TypingLayer
          key={name}
          label={name}
          analyticsSheet={AnalyticsSheet.TypingSession}
          onClose={() => {}}
        >
          <h2>{name}</h2>
          <input aria-label={`Type in ${name}`} ref={(input) => input?.focus()} />
        </TypingLayer>
      ))}
    </>
  );
}

test("what happens behind an open layer leaves the focus in it", () => {
  const container = document.body.appendChild(document.createElement("div"));
  // The layer finds the shell by this id; without it, nothing would be made inert.
  container.id = "root";
  const { rerender } = render(<Shell open={[]} />, { container });
  screen.getByRole("button", { name: "Start" }).focus();
  rerender(<Shell open={["Run"]} />);
  rerender(<Shell open={["Run", "Race"]} />);
  const input = screen.getByLabelText("Type in Race");
  expect(document.activeElement).toBe(input);

  // The run under the race closes late, and a new screen wants to be read out.
  rerender(<Shell open={["Race"]} />);
  // The heading lies in the inert shell, so the attempt must report false and leave the focus in
  // the input.
  expect(focusHeading(document.body)).toBe(false);
  expect(document.activeElement).toBe(input);
  // One layer is still registered, so the one that closed must not uncover the shell.
  expect(container.inert).toBe(true);

  rerender(<Shell open={[]} />);
  // With the last layer gone the shell is usable again, and its heading can take the focus.
  expect(container.inert).toBe(false);
  expect(focusHeading(document.body)).toBe(true);
});
