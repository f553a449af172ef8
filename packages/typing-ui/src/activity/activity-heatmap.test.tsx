// @vitest-environment jsdom
import { useAccount } from "@quillfield/app-state";
import { toLocalDay } from "@quillfield/validators/sessions";
import { act, cleanup, render, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { ActivityHeatmap } from "./activity-heatmap";

afterEach(cleanup);

test("shows each filed run at once, and the active profile's alone", async () => {
  const runs: Record<string, number> = { personal: 2, club: 7 };
  let active = "personal";
  // Replaced by the component's own listener once it subscribes, so that calling it later acts as
  // the arrival of a filed run.
  let file = () => {};
  // Looks up the count at each call, so a change to `runs` or `active` shows with the next read.
  const daily = async () => ({
    days: [{ day: toLocalDay(new Date()), sessionCount: runs[active], totalKeystrokes: 9 }],
  });
  const onArrived = (listener: typeof file) => {
    file = listener;
    return () => {};
  };
  // Holds just the calls that this test needs; the cast lets it stand in for the whole interface.
  window.api = { stats: { daily }, session: { onArrived } } as never;
  const switchTo = (profile: string) =>
    act(async () => {
      // Set before the account changes, so that the read which the change sets off already gets
      // the new profile's count.
      active = profile;
      useAccount.setState({ me: { user: { id: "ada" }, activeOrganizationId: profile } as never });
    });

  await switchTo("personal");
  await act(async () => void render(<ActivityHeatmap />));
  expect(screen.getByText(/^2 sessions across/)).toBeTruthy();
  runs.personal = 3;
  // Nothing else prompts a read here, so the new count proves that the subscription works.
  await act(async () => file());
  expect(screen.getByText(/^3 sessions across/)).toBeTruthy();
  await switchTo("club");
  expect(screen.getByText(/^7 sessions across/)).toBeTruthy();
});
