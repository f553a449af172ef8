/*
 * Exercises the notifications store directly, without rendering: each test calls its actions and
 * compares the ids held with their read marks.
 */
import type { Notification } from "@quillfield/validators/notifications";
import { beforeEach, expect, test, vi } from "vitest";
import { useNotifications } from "./use-notifications";

const notification = (id: string, createdAt = 1, kind = "org_announcement"): Notification => ({
  id,
  kind,
  level: "info",
  title: id,
  createdAt,
});
const row = (id: string, readAt: number | null, createdAt = 1) => ({
  ...notification(id, createdAt),
  body: undefined,
  readAt,
});
/**
 * Called anew for each look, since every update replaces the state object and a kept one would be
 * out of date.
 */
const store = useNotifications.getState;
const held = () => store().items.map(({ id, readAt }) => [id, readAt]);

beforeEach(() => {
  store().reset();
  // Pins Date.now, so a mark made locally is exactly 100 and can be told from the service's 7.
  vi.setSystemTime(100);
});

test("keeps what arrives live once, newest first, and not what is only momentary", () => {
  store().ingest(notification("old", 1));
  store().ingest(notification("new", 2));
  store().ingest(notification("race", 3, "throwdown_starting"));
  store().markReadLocal("old");
  // Arrives a second time after being read; it must neither double nor lose its mark.
  store().ingest(notification("old", 1));
  expect(held()).toEqual([
    ["new", null],
    ["old", 100],
  ]);
  expect(store().unreadCount).toBe(1);
});

test("a read mark made here outlives an older feed, and gives way to the service's own", () => {
  store().hydrateForUser("ada", [row("a", null), row("b", null)]);
  store().markAllReadLocal();
  // The row's own mark wins where it has one: "a" has null and keeps 100, "b" takes 7 over 100.
  store().hydrateForUser("ada", [row("a", null), row("b", 7)]);
  expect(held()).toEqual([
    ["a", 100],
    ["b", 7],
  ]);
});

test("another user's feed replaces what is held, the same user's adds to it", () => {
  store().ingest(notification("live"));
  store().hydrateForUser("ada", [row("a", null)]);
  // No feed had been read before ada's, so the live item stays. Ben's feed then follows a
  // different user and clears both.
  expect(held()).toHaveLength(2);
  store().hydrateForUser("ben", [row("b", null)]);
  expect(held()).toEqual([["b", null]]);
});
