// @vitest-environment jsdom
import { AnalyticsControl, SelectReporterProvider } from "@quillfield/analytics";
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import type { ReactNode } from "react";
import { afterEach, describe, expect, test, vi } from "vitest";
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from "../overlays/select";
import { Tabs, TabsContent, TabsList, TabsTrigger } from "../overlays/tabs";
import { Button } from "./button";
import { Label } from "./label";
import { RadioCard, RadioCardGroup } from "./radio-card";
import { Slider } from "./slider";
import { Switch } from "./switch";

// Each test queries the whole document, so what an earlier one rendered has to be gone before the
// next begins.
afterEach(cleanup);

/**
 * Renders the content under a reporter that is a mock, and answers that mock. Each of its calls
 * reads as the control's id followed by the kind of control and its value. The tests compare the
 * whole list of calls, so a use that is reported twice fails just as one that is missed.
 */
function renderReported(content: ReactNode) {
  const report = vi.fn();
  render(<SelectReporterProvider report={report}>{content}</SelectReporterProvider>);
  return report;
}

describe("the use of a control is reported once", () => {
  test("a switch, toggled through its label", async () => {
    const onCheckedChange = vi.fn();
    const report = renderReported(
      <>
        <Label htmlFor="errors">Error sound</Label>
        <Switch
          id="errors"
          defaultChecked
          onCheckedChange={onCheckedChange}
          analyticsId={AnalyticsControl.SettingsSoundErrorToggle}
        />
      </>,
    );
    // The click lands on the label, which reaches the switch through the matching htmlFor and id.
    // The switch starts checked, so this one click turns it off and both lists hold false.
    await userEvent.click(screen.getByText("Error sound"));
    // The list of calls is compared with its arguments: a second argument passed on to the
    // caller's handler would fail here.
    expect(onCheckedChange.mock.calls).toEqual([[false]]);
    expect(report.mock.calls).toEqual([
      ["settings_sound_error_toggle", { control: "toggle", value: false }],
    ]);
  });

  test("a slider, at the end of each key step", async () => {
    const onValueCommit = vi.fn();
    const report = renderReported(
      <Slider
        aria-label="Volume"
        defaultValue={[40]}
        onValueCommit={onValueCommit}
        analyticsId={AnalyticsControl.SettingsSoundTypingVolume}
      />,
    );
    // Keys go to whatever has the focus, so the slider needs it before the arrow is pressed.
    screen.getByRole("slider", { name: "Volume" }).focus();
    await userEvent.keyboard("{ArrowRight}");
    // The outer list holds the calls, the next one the arguments, the innermost the slider's
    // values: one step from 40 gives a single call with [41]. The report below carries the bare
    // number 41 instead of a list.
    expect(onValueCommit.mock.calls).toEqual([[[41]]]);
    expect(report.mock.calls).toEqual([
      ["settings_sound_typing_volume", { control: "slider", value: 41 }],
    ]);
  });

  test("a select, whose trigger shows the chosen item's text", async () => {
    const onValueChange = vi.fn();
    const report = renderReported(
      <Select
        defaultValue="qwerty"
        onValueChange={onValueChange}
        analyticsId={AnalyticsControl.SettingsTypingKeyboardLayout}
      >
        <SelectTrigger aria-label="Layout">
          <SelectValue />
        </SelectTrigger>
        <SelectContent>
          {[
            ["qwerty", "QWERTY"],
            ["dvorak", "Dvorak"],
          ].map(([value = "", label]) => (
            <SelectItem key={value} value={value}>
              {label}
            </SelectItem>
          ))}
        </SelectContent>
      </Select>,
    );
    const trigger = screen.getByRole("combobox", { name: "Layout" });
    // The list hasn't been opened yet, and the trigger already shows the item's text and not its
    // value "qwerty".
    expect(trigger.textContent).toBe("QWERTY");
    await userEvent.click(trigger);
    await userEvent.click(await screen.findByRole("option", { name: "Dvorak" }));
    expect(trigger.textContent).toBe("Dvorak");
    // The second round chooses the item that is chosen already. Both lists below still hold one
    // call, so choosing it again neither changes nor reports anything.
    await userEvent.click(trigger);
    await userEvent.click(await screen.findByRole("option", { name: "Dvorak" }));
    expect(onValueChange.mock.calls).toEqual([["dvorak"]]);
    expect(report.mock.calls).toEqual([
      ["settings_typing_keyboard_layout", { control: "option", value: "dvorak" }],
    ]);
  });

  test("tabs, which wrap around at the ends", async () => {
    const report = renderReported(
      <Tabs defaultValue="standings" analyticsId={AnalyticsControl.LeaguesThrowdownsLeagueTabs}>
        <TabsList>
          <TabsTrigger value="standings">Standings</TabsTrigger>
          <TabsTrigger value="progress">Progress</TabsTrigger>
        </TabsList>
        <TabsContent value="standings">Ada leads</TabsContent>
        <TabsContent value="progress">Three races</TabsContent>
      </Tabs>,
    );
    // Showing the default tab is no use of the control, so nothing may be reported before a key is
    // pressed.
    expect(report).not.toHaveBeenCalled();
    await userEvent.tab();
    // The focus is on the first tab, so the left arrow wraps around to the last, "progress", and
    // opens its panel without a further key.
    await userEvent.keyboard("{ArrowLeft}");
    expect(screen.getByRole("tabpanel").textContent).toBe("Three races");
    expect(report.mock.calls).toEqual([
      ["leagues_throwdowns_league_tabs", { control: "tab", value: "progress" }],
    ]);
  });

  test("a radio card, but not one that is chosen already", async () => {
    const report = renderReported(
      <RadioCardGroup aria-label="Attempts">
        {["one", "many"].map((value) => (
          <RadioCard
            key={value}
            name="attempts"
            value={value}
            label={value}
            defaultChecked={value === "one"}
            analyticsId={AnalyticsControl.NewThrowdownAttempts}
          />
        ))}
      </RadioCardGroup>,
    );
    // This card is checked from the start, so clicking it changes nothing; only the click on
    // "many" leaves a report.
    await userEvent.click(screen.getByText("one"));
    await userEvent.click(screen.getByText("many"));
    expect(report.mock.calls).toEqual([
      ["new_throwdown_attempts", { control: "radio", value: "many" }],
    ]);
  });

  // The three buttons sit in an element with a tag of its own. The silent one still runs its
  // handler, and its click isn't reported under the id of that element either.
  test("a button by its tag, and not at all when it opts out or is disabled", async () => {
    const onClick = vi.fn();
    const report = renderReported(
      <div data-analytics={AnalyticsControl.LibrarySelectText}>
        <Button analyticsId={AnalyticsControl.PaginationPage} analyticsValue={3}>
          three
        </Button>
        <Button analyticsId={null} onClick={onClick}>
          silent
        </Button>
        <Button analyticsId={AnalyticsControl.SettingsClose} disabled>
          disabled
        </Button>
      </div>,
    );
    for (const name of ["three", "silent", "disabled"]) screen.getByText(name).click();
    expect(onClick).toHaveBeenCalledOnce();
    // The value went in as the number 3 and comes out as the string "3", unlike the slider's,
    // which stays a number.
    expect(report.mock.calls).toEqual([["pagination_page", { control: "button", value: "3" }]]);
  });
});

// There is no provider here. The switch starts unchecked, so one click has to hand true to the
// caller's handler.
test("outside any reporter a control works all the same", async () => {
  const onCheckedChange = vi.fn();
  render(
    <Switch
      aria-label="Sound"
      onCheckedChange={onCheckedChange}
      analyticsId={AnalyticsControl.SettingsSoundGameToggle}
    />,
  );
  await userEvent.click(screen.getByRole("switch"));
  expect(onCheckedChange).toHaveBeenCalledWith(true);
});
