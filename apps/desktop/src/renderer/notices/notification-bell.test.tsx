// @vitest-environment jsdom
import { mountOverlay, useAccount } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import { act, cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { NotificationBell } from "./notification-bell";
import { useNotifications } from "./use-notifications";

const markRead = vi.fn<() => Promise<boolean>>();
const markAllRead = vi.fn<() => Promise<boolean>>();
/**
 * Puts items straight into the store, past any toast or feed. All share createdAt 1, so the stable
 * sort leaves them in the order they were added, which the id lists below rely on.
 */
const add = (...ids: string[]) => {
  for (const id of ids) {
    const shown = { kind: "news", level: "info", title: id, createdAt: 1 } as const;
    useNotifications.getState().ingest({ id, ...shown });
  }
};
const unread = () =>
  useNotifications
    .getState()
    .items.filter(({ readAt }) => readAt === null)
    .map(({ id }) => id);

beforeEach(() => {
  window.api = { notifications: { markRead, markAllRead } } as never;
  // The store lives at module level, so items and hydratedFor of one test would otherwise carry
  // over into the next.
  useNotifications.getState().reset();
  vi.spyOn(toast, "error");
});
afterEach(cleanup);

test("counts what is unread, up to nine", async () => {
  const { container, rerender } = render(<NotificationBell />);
  screen.getByRole("button", { name: "Notifications" });
  expect(container.textContent).toBe("");
  // Spreading the string gives nine ids, "1" to "9", which is the highest count the badge still
  // writes out.
  add(..."123456789");
  rerender(<NotificationBell />);
  const name = (count: number) => `Notifications (${count} unread)`;
  screen.getByRole("button", { name: name(9) });
  expect(container.textContent).toBe("9");
  // The tenth item separates the two texts: the button's label says 10 unread while the badge
  // stops at "9+".
  add("10");
  rerender(<NotificationBell />);
  screen.getByRole("button", { name: name(10) });
  expect(container.textContent).toBe("9+");
});

test("nobody is caught up before the notifications could be read", async () => {
  useAccount.setState({ loaded: true, me: null });
  render(<NotificationBell />);
  await userEvent.click(screen.getByRole("button"));
  expect(screen.getByText(/^You are offline/)).toBeTruthy();
  // An empty feed still sets hydratedFor, and that alone changes the note in the open panel.
  act(() => useNotifications.getState().hydrateForUser("ada", []));
  expect(screen.getByText("You're all caught up.")).toBeTruthy();
});

test("closes when a race covers it", async () => {
  render(<NotificationBell />);
  await userEvent.click(screen.getByRole("button"));
  act(() => mountOverlay("race"));
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
});

test("a refused mark is taken back, for what it marked alone", async () => {
  add("a", "b");
  // "a" is read before the bulk mark, so a rollback that reset every item would show up as an
  // extra "a" below.
  useNotifications.getState().markReadLocal("a");
  render(<NotificationBell />);
  await userEvent.click(screen.getByRole("button"));

  // Held open so that the list can be checked, and "c" can arrive, between the local mark and the
  // service's answer.
  const answer = Promise.withResolvers<boolean>();
  markAllRead.mockReturnValue(answer.promise);
  await userEvent.click(screen.getByRole("button", { name: "Mark all read" }));
  expect(unread()).toEqual([]);
  add("c");
  answer.resolve(false);
  // "b" returns because this call marked it, "c" was never marked, and "a" keeps its earlier read
  // mark.
  await waitFor(() => expect(unread()).toEqual(["b", "c"]));
  expect(toast.error).toHaveBeenLastCalledWith(
    "Couldn't mark all as read on the server — restored to unread.",
  );

  // A rejected call has to end like an answer of false: mark taken back, toast shown.
  markRead.mockRejectedValue(new Error("offline"));
  await userEvent.click(screen.getByRole("button", { name: 'Mark "b" as read' }));
  await waitFor(() =>
    expect(toast.error).toHaveBeenLastCalledWith(
      `Couldn't mark "b" as read on the server — restored to unread.`,
    ),
  );
  expect(unread()).toEqual(["b", "c"]);
  markRead.mockResolvedValue(true);
  await userEvent.click(screen.getByRole("button", { name: 'Mark "b" as read' }));
  expect(unread()).toEqual(["c"]);
  // The clicked button is gone by now. Focus has moved to its list item, whose whole text is the
  // title.
  expect(document.activeElement?.textContent).toBe("b");

  await userEvent.keyboard("{Escape}");
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
});
