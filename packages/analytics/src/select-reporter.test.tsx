// @vitest-environment jsdom
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import { afterEach, describe, expect, test, vi } from "vitest";
import { SelectReporterProvider } from "./select-reporter";

// Unmounting removes the provider's click listener from the document; left there, it would go on
// handling clicks in later tests.
afterEach(cleanup);

describe("SelectReporterProvider", () => {
  test("credits a click to the control that the user meant", () => {
    // Throws on every call, yet the mock still records each one. Three recorded calls therefore
    // show that one failure doesn't stop later clicks from being reported.
    const report = vi.fn(() => {
      throw new Error("the analytics client is broken");
    });
    render(
      <SelectReporterProvider report={report}>
        <div data-analytics="games_card_select" data-analytics-value="rain">
          <span>art</span>
          <button type="button">untagged</button>
          <button type="button" data-analytics="help_browse_card">
            tagged
          </button>
        </div>
        {/* biome-ignore lint/a11y/useSemanticElements: the pickers' radios are elements like this. */}
        <div role="radio" aria-checked="false" data-analytics="theme_select" tabIndex={0}>
          theme
        </div>
        <div aria-disabled="true" data-analytics="shell_nav">
          off
        </div>
        <div data-analytics="not_a_control">unknown</div>
        <div>plain</div>
      </SelectReporterProvider>,
    );
    // "art" climbs to the card, "untagged" is stopped by its own button, and "tagged" reports its
    // own id rather than the card's. The last three give nothing: one is disabled, one has an
    // unknown id and one has no tag.
    for (const text of ["art", "untagged", "tagged", "theme", "off", "unknown", "plain"]) {
      screen.getByText(text).click();
    }
    expect(report.mock.calls).toEqual([
      ["games_card_select", { control: "button", value: "rain" }],
      ["help_browse_card", { control: "button" }],
      ["theme_select", { control: "radio" }],
    ]);
  });

  test("reports a sheet when it appears and when it becomes another one", async () => {
    const reportSheetView = vi.fn();
    // An undefined sheet removes the attribute but keeps the same element, so the steps below test
    // attribute changes and not new nodes.
    const view = (sheet?: string) => (
      <SelectReporterProvider report={() => {}} reportSheetView={reportSheetView}>
        <div data-analytics-sheet={sheet} />
      </SelectReporterProvider>
    );
    const { rerender } = render(view("onboarding_welcome"));
    // The repeated welcome reports nothing new. Removing the id makes the hook forget the element,
    // so the second consent counts again: five renders, three reports.
    const steps = ["onboarding_welcome", "analytics_consent", undefined, "analytics_consent"];
    for (const sheet of steps) {
      rerender(view(sheet));
      // Mutation observers are called after the current script, with changes gathered up. Waiting
      // a turn lets each step be seen before the next one overwrites the attribute.
      await new Promise((resolve) => setTimeout(resolve));
    }
    await waitFor(() =>
      expect(reportSheetView.mock.calls.flat()).toEqual([
        "onboarding_welcome",
        "analytics_consent",
        "analytics_consent",
      ]),
    );
  });
});
