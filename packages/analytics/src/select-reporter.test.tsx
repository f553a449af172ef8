// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import type { ReactNode } from "react";
import { afterEach, describe, expect, test, vi } from "vitest";
import { readOpenSheet } from "./read-open-sheet";
import { SelectReporterProvider } from "./select-reporter";
import { useReportingHandler } from "./use-reporting-handler";

afterEach(cleanup);

function show(children: ReactNode) {
  const report = vi.fn();
  const reportSheetView = vi.fn();
  const ui = (content: ReactNode) => (
    <SelectReporterProvider report={report} reportSheetView={reportSheetView}>
      {content}
    </SelectReporterProvider>
  );
  const { rerender } = render(ui(children));
  return {
    report,
    sheets: () => reportSheetView.mock.calls.flat(),
    update: (content: ReactNode) => rerender(ui(content)),
  };
}

describe("clicks on tagged controls", () => {
  test.each<[string, ReactNode, unknown[] | null]>([
    [
      "an icon in a tagged button",
      <button type="button" key="a" data-analytics="pagination_page" data-analytics-value={3}>
        <span>hit</span>
      </button>,
      ["pagination_page", { control: "button", value: "3" }],
    ],
    [
      "a tagged choice",
      <button type="button" role="tab" key="a" data-analytics="leagues_throwdowns_league_tabs">
        hit
      </button>,
      ["leagues_throwdowns_league_tabs", { control: "tab" }],
    ],
    [
      "an untagged button in a tagged card",
      <div key="a" data-analytics="games_card_select">
        <button type="button">hit</button>
      </div>,
      null,
    ],
    [
      "a tagged button in a tagged card",
      <div key="a" data-analytics="games_card_select">
        <button type="button" data-analytics="dialog_close">
          hit
        </button>
      </div>,
      ["dialog_close", { control: "button" }],
    ],
    [
      "a control that is off",
      <button type="button" key="a" aria-disabled="true" data-analytics="dialog_close">
        hit
      </button>,
      null,
    ],
    [
      "an unknown id",
      <button type="button" key="a" data-analytics="dialog-close">
        hit
      </button>,
      null,
    ],
  ])("%s", (_, content, reported) => {
    const { report } = show(content);
    fireEvent.click(screen.getByText("hit"));
    expect(report.mock.calls).toEqual(reported ? [reported] : []);
  });

  test("a failing reporter and a stopped event disturb nobody", () => {
    const onClick = vi.fn((event: { stopPropagation(): void }) => event.stopPropagation());
    const { report } = show(
      <button type="button" data-analytics="dialog_close" onClick={onClick}>
        hit
      </button>,
    );
    report.mockImplementation(() => {
      throw new Error("no");
    });
    fireEvent.click(screen.getByText("hit"));
    expect([report.mock.calls.length, onClick.mock.calls.length]).toEqual([1, 1]);
  });
});

function Toggle({ onChange }: { onChange: (on: boolean) => void }) {
  const change = useReportingHandler("settings_sound_game_toggle", "toggle", onChange, (on) => on);
  return (
    <button type="button" onClick={() => change?.(true)}>
      hit
    </button>
  );
}

test("a value control reports its change, then runs its own handler", () => {
  const order: unknown[] = [];
  const { report } = show(<Toggle onChange={(on) => order.push(on)} />);
  report.mockImplementation((...call) => order.push(call));
  fireEvent.click(screen.getByText("hit"));
  expect(order).toEqual([["settings_sound_game_toggle", { control: "toggle", value: true }], true]);
});

test("a sheet is reported when it appears and when its id changes", async () => {
  const sheet = (id: string | undefined, key = "one") => (
    <div data-analytics-sheet="typing_session">
      <section key={key} data-analytics-sheet={id} />
    </div>
  );
  const { sheets, update } = show(sheet("settings"));
  const expected = ["typing_session", "settings"];
  expect(sheets()).toEqual(expected);
  expect(readOpenSheet()).toBe("settings");

  const steps: [string | undefined, string, string[]][] = [
    ["onboarding_welcome", "one", ["onboarding_welcome"]],
    ["no_sheet", "one", []],
    ["onboarding_welcome", "one", ["onboarding_welcome"]],
    ["onboarding_welcome", "two", ["onboarding_welcome"]],
    [undefined, "two", []],
  ];
  for (const [id, key, reported] of steps) {
    update(sheet(id, key));
    expected.push(...reported);
    await Promise.resolve();
    await waitFor(() => expect(sheets()).toEqual(expected));
  }
  expect(readOpenSheet()).toBe("typing_session");
});
