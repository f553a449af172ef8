// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from "vitest";
import { useAccount } from "./use-account";

const me = vi.fn();
const account = { activeOrganizationId: null };

// The store is shared by all tests here. Clearing also drops any request still open from the test
// before.
beforeEach(() => {
  window.api = { app: { me } } as never;
  useAccount.getState().clear();
});

test("an unreadable account counts as loaded, a failed call changes nothing", async () => {
  const { refresh } = useAccount.getState();
  me.mockRejectedValueOnce(new Error("refused"));
  // The rejection leaves `refresh` at its await, before anything is stored, so `loaded` stays
  // false. Null, by contrast, is an answer.
  await expect(refresh()).rejects.toThrow("refused");
  expect(useAccount.getState().loaded).toBe(false);
  me.mockResolvedValueOnce(null);
  await refresh();
  expect(useAccount.getState()).toMatchObject({ me: null, loaded: true });
});

test("an answer that was asked for before a clear is dropped", async () => {
  me.mockResolvedValueOnce(account);
  // `refresh` registers its request before its first await, so the `clear` on the next line
  // already finds it begun and drops it.
  const refreshing = useAccount.getState().refresh();
  useAccount.getState().clear();
  await refreshing;
  expect(useAccount.getState()).toMatchObject({ me: null, loaded: false });
});

test("a slow reading that fails says nothing against a newer one", async () => {
  const slow = Promise.withResolvers<null>();
  me.mockReturnValueOnce(slow.promise).mockResolvedValueOnce(account);
  const refreshing = useAccount.getState().refresh();
  await useAccount.getState().refresh();
  // The second request has been accepted by now, which raises the limit to its number; the first
  // one's null falls below that.
  slow.resolve(null);
  await refreshing;
  expect(useAccount.getState().me).toBe(account);
});
