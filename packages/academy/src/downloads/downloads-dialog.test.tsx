// @vitest-environment jsdom
import { toast } from "@quillfield/design-system";
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test, vi } from "vitest";
import { DownloadsDialog } from "./downloads-dialog";

const SHEET = {
  id: "r1",
  title: "Finger map",
  description: "",
  fileName: "finger-map.pdf",
  sizeBytes: 34_000,
};
/**
 * These mocks are shared by the tests in this file, so each test sets the answers it depends on.
 * Only reveal has a fixed one.
 */
const resources = { list: vi.fn(), download: vi.fn(), reveal: vi.fn(async () => true) };

afterEach(cleanup);

/**
 * Waits for the Download button, which appears only after the list has loaded; list needs its
 * answer before this is called.
 */
async function open() {
  window.api = { resources } as never;
  render(<DownloadsDialog open onClose={vi.fn()} />);
  return screen.findByRole<HTMLButtonElement>("button", { name: "Download" });
}

test("a sheet is saved once at a time, and can be shown", async () => {
  resources.list.mockResolvedValue([SHEET]);
  const success = vi.spyOn(toast, "success").mockReturnValue(1);
  // A promise that the test settles itself keeps the download pending, so the "Saving…" state can
  // be observed.
  const answer = Promise.withResolvers();
  resources.download.mockReturnValue(answer.promise);
  const button = await open();
  // 34,000 bytes read as 34 KB, so the units are decimal.
  expect(screen.getByText("finger-map.pdf · 34 KB")).toBeTruthy();
  await userEvent.click(button);
  expect(button).toMatchObject({ disabled: true, textContent: "Saving…" });
  // The saved path has another file name than the sheet, yet the message below uses the name from
  // the list.
  answer.resolve({ ok: true, path: "/d/finger-map (2).pdf", fromCache: true });
  await vi.waitFor(() => expect(button.disabled).toBe(false));
  // The second argument of the toast holds the button, whose handler is called directly because
  // the toast itself is mocked.
  const [text, { action }] = success.mock.lastCall as unknown as [
    string,
    { action: { onClick: () => void } },
  ];
  expect(text).toBe("Saved finger-map.pdf to Downloads");
  action.onClick();
  // The file is asked for by the sheet's id, not by the path in the answer.
  expect(resources.reveal).toHaveBeenCalledWith({ id: "r1" });
});

test("a list that can't be read isn't called empty", async () => {
  // null means that the list could not be read, whereas an empty array would mean that there are
  // no sheets.
  resources.list.mockResolvedValue(null);
  window.api = { resources } as never;
  render(<DownloadsDialog open onClose={vi.fn()} />);
  expect(await screen.findByText(/^Couldn’t load the downloads/)).toBeTruthy();
});

// "later" is a code without a message of its own and falls back to the network text. The null row
// stands for a call that rejects, which must end in the same message.
test.each<[object | null, string]>([
  [{ ok: false, code: "not_found" }, "That resource is no longer available."],
  [{ ok: false, code: "write_failed" }, "Couldn't write to your Downloads folder."],
  [{ ok: false, code: "later" }, "Couldn't reach the server. Please try again."],
  [null, "Couldn't reach the server. Please try again."],
])("a failure is told (%#)", async (answer, message) => {
  resources.list.mockResolvedValue([SHEET]);
  if (answer) resources.download.mockResolvedValue(answer);
  else resources.download.mockRejectedValue(new Error("refused"));
  const error = vi.spyOn(toast, "error").mockReturnValue(1);
  const button = await open();
  await userEvent.click(button);
  await vi.waitFor(() => expect(error).toHaveBeenCalledWith(message));
  // After a failure the button can be used again.
  expect(button.disabled).toBe(false);
});
