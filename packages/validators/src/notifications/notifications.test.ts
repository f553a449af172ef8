/*
 * Pins how notifications are read from storage: a null or absent body becomes undefined, text
 * limits count UTF-16 units, and an address to open must be https. The last test covers the
 * fallback for kinds missing from the map.
 */
import { expect, test } from "vitest";
import { isDurableKind, Notification, NotificationRow } from ".";

const row = { id: "1", kind: "k", level: "info", title: "T", createdAt: 1, readAt: null };

test("a stored row's missing body is no text at all", () => {
  expect(NotificationRow.parse({ ...row, body: null }).body).toBeUndefined();
  expect(NotificationRow.parse(row).body).toBeUndefined();
  expect(Notification.parse({ ...row, body: null }).body).toBeUndefined();
  expect(NotificationRow.safeParse({ ...row, body: "x".repeat(2001) }).success).toBe(false);
  // An emoji takes two places of a limit, as it does in `length`.
  expect(NotificationRow.safeParse({ ...row, title: "🎉".repeat(100) }).success).toBe(true);
  // 100 emoji make 200 units and pass; 101 make 202 and fail.
  expect(NotificationRow.safeParse({ ...row, title: "🎉".repeat(101) }).success).toBe(false);
});

test("only an encrypted address may be opened", () => {
  const opens = (url: string) =>
    NotificationRow.safeParse({ ...row, action: { kind: "open_url", url } }).success;
  const urls = ["https://example.com", "http://example.com", "file:///etc/passwd"];
  expect(urls.map(opens)).toEqual([true, false, false]);
  // Whitespace around the address fails too, although a URL parser would strip it before reading
  // the scheme.
  expect([" https://example.com", "https://example.com\n"].map(opens)).toEqual([false, false]);
});

test("unknown kinds are kept", () => {
  // A plain object would find `constructor` on its prototype; the Map has no such key, so the
  // default of true applies. Keys are case-sensitive, which makes `Throwdown_Starting` unknown as
  // well.
  const kinds = ["throwdown_starting", "org_announcement", "constructor", "Throwdown_Starting"];
  expect(kinds.map(isDurableKind)).toEqual([false, true, true, true]);
});
