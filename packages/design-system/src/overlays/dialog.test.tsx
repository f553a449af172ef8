// @vitest-environment jsdom
import { AnalyticsSheet, SelectReporterProvider } from "@quillfield/analytics";
import { act, cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { afterEach, describe, expect, test, vi } from "vitest";
import { Button } from "../controls/button";
import { Dialog, DialogClose, DialogContent, DialogTitle } from "./dialog";
import { Select, SelectContent, SelectItem, SelectTrigger } from "./select";
import { Tooltip, TooltipContent, TooltipTrigger } from "./tooltip";

// Unmounts what a test rendered, so that the next one doesn't find its dialogs in the shared
// document.
afterEach(cleanup);

/**
 * Looked up at each call, because the overlay exists only while a dialog is mounted. A click on it
 * counts as a press outside the dialog.
 */
const outside = () => document.querySelector("[data-slot=dialog-overlay]") as HTMLElement;

/**
 * Two controlled dialogs that are both open from the start. The guard takes the last open surface
 * in the document as the upper one, so Library, rendered second, covers New race.
 */
function Stack() {
  const [picking, setPicking] = useState(true);
  const [creating, setCreating] = useState(true);
  return (
    <>
      <Dialog open={creating} onOpenChange={setCreating}>
        <DialogContent>
          <DialogTitle>New race</DialogTitle>
        </DialogContent>
      </Dialog>
      <Dialog open={picking} onOpenChange={setPicking}>
        <DialogContent>
          <DialogTitle>Library</DialogTitle>
          <button type="button">A text</button>
        </DialogContent>
      </Dialog>
    </>
  );
}

describe("Dialog", () => {
  test("asks its owner to close on Escape, a press outside and its close controls", async () => {
    const onOpenChange = vi.fn();
    render(
      <Dialog open onOpenChange={onOpenChange}>
        <DialogContent>
          <DialogTitle>Settings</DialogTitle>
          <DialogClose asChild>
            <Button>Done</Button>
          </DialogClose>
        </DialogContent>
      </Dialog>,
    );
    // The owner here never sets open to false, so the dialog survives each attempt and the next
    // can follow in the same render.
    await userEvent.keyboard("{Escape}");
    await userEvent.click(outside());
    await userEvent.click(screen.getByRole("button", { name: "Close" }));
    await userEvent.click(screen.getByRole("button", { name: "Done" }));
    // One call for each of the four ways, with false as the sole argument: the primitive's event
    // details stay inside Dialog.
    expect(onOpenChange.mock.calls).toEqual([[false], [false], [false], [false]]);
    expect(screen.getByRole("dialog", { name: "Settings" })).toBeTruthy();
  });

  test("closes on the first Escape, also while a tooltip shows", async () => {
    const onOpenChange = vi.fn();
    render(
      <Dialog open onOpenChange={onOpenChange}>
        <DialogContent>
          <DialogTitle>Settings</DialogTitle>
          <Tooltip>
            <TooltipTrigger>
              <Button>Mute</Button>
            </TooltipTrigger>
            <TooltipContent>No sounds until you turn them on</TooltipContent>
          </Tooltip>
        </DialogContent>
      </Dialog>,
    );
    // Hovers and focuses the trigger, then waits for the text, as the tooltip need not show at
    // once. Pressing Escape earlier would test the dialog without a tooltip.
    await userEvent.hover(screen.getByRole("button", { name: "Mute" }));
    act(() => screen.getByRole("button", { name: "Mute" }).focus());
    await screen.findByText(/^No sounds/);
    await userEvent.keyboard("{Escape}");
    // A tooltip isn't one of the surfaces that the guard counts as covering, so a single Escape
    // must reach the owner, and just once.
    expect(onOpenChange.mock.calls).toEqual([[false]]);
  });

  test("stays open when its owner cancels a press outside", async () => {
    const onOpenChange = vi.fn();
    render(
      <Dialog open onOpenChange={onOpenChange}>
        <DialogContent
          showCloseButton={false}
          onInteractOutside={(event) => event.preventDefault()}
        >
          <DialogTitle>Settings</DialogTitle>
        </DialogContent>
      </Dialog>,
    );
    // The handler prevents the default of the guard's cancelable event, so keepsOpen answers true
    // and Dialog cancels the change before the owner hears of it.
    await userEvent.click(outside());
    expect(onOpenChange).not.toHaveBeenCalled();
    expect(screen.queryByRole("button", { name: "Close" })).toBeNull();
  });

  test("stays open under a dialog that opened over it, whatever is pressed there", async () => {
    render(<Stack />);
    // This press is inside Library but outside New race. The guard of New race sees that it was
    // covered at the press and stays open.
    await userEvent.click(screen.getByText("A text"));
    expect(screen.getByText("New race")).toBeTruthy();
    await userEvent.keyboard("{Escape}");
    // Waits for Library to be gone before the next Escape, which must find New race uncovered. The
    // first Escape may close the upper dialog alone.
    await waitFor(() => expect(screen.queryByText("Library")).toBeNull());
    expect(screen.getByText("New race")).toBeTruthy();
    await userEvent.keyboard("{Escape}");
    await waitFor(() => expect(screen.queryByText("New race")).toBeNull());
  });

  test("stays open when a press beside an open list closes that list", async () => {
    const onOpenChange = vi.fn();
    render(
      <Dialog open onOpenChange={onOpenChange}>
        <DialogContent>
          <DialogTitle>Settings</DialogTitle>
          <Select defaultValue="line">
            <SelectTrigger aria-label="Caret" />
            <SelectContent>
              <SelectItem value="line">Line</SelectItem>
            </SelectContent>
          </Select>
        </DialogContent>
      </Dialog>,
    );
    await userEvent.click(screen.getByRole("combobox", { name: "Caret" }));
    await screen.findByRole("option", { name: "Line" });
    // The guard samples on pointerdown in the capture phase, while the list is still open. Sampled
    // later, the list might already be closed, and the same press would close the dialog as well.
    await userEvent.click(outside());
    // The list's disappearance proves that the press was handled; without this wait the check that
    // nothing was called could pass too early.
    await waitFor(() => expect(screen.queryByRole("option")).toBeNull());
    expect(onOpenChange).not.toHaveBeenCalled();
  });

  test("is reported as its sheet each time it opens", async () => {
    const reportSheetView = vi.fn();
    // Builds the same tree for either value, so that a rerender changes nothing but open and React
    // keeps the dialog mounted.
    const view = (open: boolean) => (
      <SelectReporterProvider report={() => {}} reportSheetView={reportSheetView}>
        <Dialog open={open}>
          <DialogContent analyticsSheet={AnalyticsSheet.Settings}>
            <DialogTitle>Settings</DialogTitle>
          </DialogContent>
        </Dialog>
      </SelectReporterProvider>
    );
    const { rerender } = render(view(true));
    await waitFor(() => expect(reportSheetView).toHaveBeenCalledTimes(1));
    rerender(view(false));
    // The content has to leave the document first, so that the second opening is a fresh one and
    // not a change of mind halfway through closing.
    await waitFor(() => expect(screen.queryByText("Settings")).toBeNull());
    rerender(view(true));
    // Compares the whole call list: two openings give exactly two reports, and the closing between
    // them adds none.
    await waitFor(() => expect(reportSheetView.mock.calls).toEqual([["settings"], ["settings"]]));
  });
});
