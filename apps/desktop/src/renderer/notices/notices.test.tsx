// @vitest-environment jsdom
import { useAccount } from "@quillfield/app-state";
import { useBadges } from "@quillfield/badges";
import { burstConfetti, Toaster } from "@quillfield/design-system";
import { act, cleanup, fireEvent, render, renderHook, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { routeDeepLink } from "../deep-links/route-deep-link";
import { BadgeNotices } from "./badge-notices";
import { useNotificationNotices } from "./use-notification-notices";
import { useNotifications } from "./use-notifications";
import { useOsNotificationClicks } from "./use-os-notification-clicks";

vi.mock(import("@quillfield/design-system"), async (original) => ({
  ...(await original()),
  burstConfetti: vi.fn(),
}));
vi.mock(import("../deep-links/route-deep-link"), () => ({ routeDeepLink: vi.fn() }));
vi.mock(import("../features"), () => ({
  FEATURES: [
    {
      name: "races",
      notices: {
        throwdown_starting: {
          linkOf: ({ action }) =>
            action?.kind === "open_throwdown"
              ? { kind: "throwdown", throwdownId: action.throwdownId }
              : null,
          isInView: async ({ action }) =>
            action?.kind === "open_throwdown" && action.throwdownId === "entered",
        },
      },
    },
  ],
}));

const feed = vi.fn();
const badges = vi.fn();
const live = vi.fn();
const attention = vi.fn(async () => {});
const presence = new Set<(frame: unknown) => void>();
const clicks = new Set<(click: unknown) => void>();
const listenTo = (listeners: Set<(payload: unknown) => void>) => (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
const emit = (frame: unknown) =>
  act(async () => {
    for (const listener of presence) listener(frame);
  });
const signIn = (id: string, activeOrganizationId: string | null = null) =>
  act(async () =>
    useAccount.setState({ loaded: true, me: { user: { id }, activeOrganizationId } as never }),
  );

const race = {
  id: "n1",
  kind: "throwdown_starting",
  level: "info",
  title: "Friday sprint",
  createdAt: 1,
  action: { kind: "open_throwdown", throwdownId: "t1" },
};

beforeEach(() => {
  vi.clearAllMocks();
  localStorage.clear();
  window.api = {
    notifications: { list: feed, attention },
    badges: { list: badges },
    throwdown: { live },
    presence: { onMessage: listenTo(presence) },
    onboarding: { onOsNotificationClicked: listenTo(clicks) },
  } as never;
  vi.stubGlobal("matchMedia", () => ({
    matches: false,
    addEventListener() {},
    removeEventListener() {},
  }));
  useNotifications.getState().reset();
  useAccount.getState().clear();
});
afterEach(cleanup);

test("a feed that couldn't be read is asked for again at every focus", async () => {
  feed.mockResolvedValue(null);
  renderHook(() => useNotificationNotices());
  await signIn("ada");
  for (let reads = 1; reads <= 3; reads++) {
    expect(feed).toHaveBeenCalledTimes(reads);
    await act(async () => fireEvent.focus(window));
  }
  feed.mockResolvedValue([{ ...race, kind: "news", readAt: null }]);
  await emit({ type: "roster", online: [] });
  expect(useNotifications.getState()).toMatchObject({ unreadCount: 1, hydrationStale: false });
  expect(feed).toHaveBeenCalledTimes(5);
});

test("a feed that arrives after its user has gone is dropped", async () => {
  const answer = Promise.withResolvers<unknown>();
  feed.mockReturnValueOnce(answer.promise).mockResolvedValue(null);
  renderHook(() => useNotificationNotices());
  await signIn("ada");
  await signIn("ben");
  await act(async () => answer.resolve([{ ...race, kind: "news", readAt: null }]));
  expect(useNotifications.getState().items).toEqual([]);
});

test("a race that starts can be entered from its notice and from the system's", async () => {
  renderHook(() => {
    useNotificationNotices();
    useOsNotificationClicks();
  });
  render(<Toaster />);
  await emit({ type: "notification", notification: race });
  expect(attention).toHaveBeenCalledOnce();
  expect(useNotifications.getState().items).toEqual([]);
  fireEvent.click(await screen.findByRole("button", { name: "Join now" }));
  expect(vi.mocked(routeDeepLink).mock.calls).toEqual([[{ kind: "throwdown", throwdownId: "t1" }]]);

  for (const click of clicks)
    for (const payload of [{ id: "n1" }, { id: "n2" }, {}]) click(payload);
  expect(routeDeepLink).toHaveBeenCalledTimes(2);
  for (let n = 0; n < 20; n++) {
    await emit({ type: "notification", notification: { ...race, id: `later${n}` } });
  }
  for (const click of clicks) click({ id: "n1" });
  expect(routeDeepLink).toHaveBeenCalledTimes(2);
});

test("who is in the race's room gets a flash of the window and no notice in it", async () => {
  renderHook(() => useNotificationNotices());
  render(<Toaster />);
  const action = { kind: "open_throwdown", throwdownId: "entered" };
  await emit({ type: "notification", notification: { ...race, title: "Seen", action } });
  await emit({ type: "notification", notification: { ...race, title: "Elsewhere" } });
  expect(await screen.findByText("Elsewhere")).toBeTruthy();
  expect(screen.queryByText("Seen")).toBeNull();
  expect(attention).toHaveBeenCalledTimes(2);
});

test("the latest notice of a race takes the place of the one before, and goes in time", async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  renderHook(() => useNotificationNotices());
  render(<Toaster />);
  const announce = (id: string, title: string) =>
    emit({ type: "notification", notification: { ...race, id, title, action: soon } });
  const soon = { kind: "open_throwdown", throwdownId: "soon" };
  live.mockResolvedValue({ throwdowns: [{ id: "soon", status: "waiting" }] });
  const pass = (minutes: number) => act(() => vi.advanceTimersByTimeAsync(minutes * 60_000));
  await announce("n1", "Starts in 5 minutes");
  await pass(4);
  await announce("n2", "Is starting");
  await pass(4);
  expect(screen.queryByText("Starts in 5 minutes")).toBeNull();
  expect(screen.getByText("Is starting")).toBeTruthy();
  await pass(2);
  // It fades away first.
  await pass(1);
  expect(screen.queryByText("Is starting")).toBeNull();

  for (const gone of [[], [{ id: "soon", status: "complete" }]]) {
    await announce("n3", "Starts again");
    live.mockResolvedValueOnce(null);
    await pass(0.1);
    expect(screen.getByText("Starts again")).toBeTruthy();
    live.mockResolvedValueOnce({ throwdowns: gone });
    await pass(0.1);
    await pass(0.1);
    expect(screen.queryByText("Starts again")).toBeNull();
  }
});

test("announces badges that are new to a profile, and seeds nothing from a failed reading", async () => {
  const award = (...ids: string[]) =>
    badges.mockResolvedValueOnce({ badges: ids.map((badgeId) => ({ badgeId })) });
  const seen = (profile: string) => localStorage.getItem(`qf.badges.seen.${profile}`);
  const visit = async (organizationId: string | null) => {
    const { unmount } = render(<BadgeNotices />);
    await signIn("ada", organizationId);
    return unmount;
  };

  badges.mockResolvedValueOnce(null);
  (await visit(null))();
  expect(seen("ada:personal")).toBeNull();

  award("first_gear", "first_gear");
  (await visit(null))();
  expect(seen("ada:personal")).toBe('["first_gear"]');
  expect(burstConfetti).not.toHaveBeenCalled();

  render(<Toaster />);
  award("first_gear", "one_of_a_newer_service");
  await visit(null);
  expect(await screen.findByText("🎉 New badge earned")).toBeTruthy();
  expect([...useBadges.getState().freshIds]).toEqual(["one_of_a_newer_service"]);

  award("club_badge");
  await signIn("ada", "club");
  expect(seen("ada:club")).toBe('["club_badge"]');
  expect(burstConfetti).toHaveBeenCalledOnce();
});
