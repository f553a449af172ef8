// @vitest-environment jsdom
import type {
  PresenceMessagePayload,
  PresenceSnapshotResult,
} from "@quillfield/validators/presence";
import { expect, test, vi } from "vitest";
import { connectPresence, usePresence } from "./use-presence";

test("a snapshot replaces what is old, and never a roster that came meanwhile", async () => {
  let tell = (_message: PresenceMessagePayload) => {};
  const snapshot = vi.fn<() => Promise<PresenceSnapshotResult>>();
  // Keeps the listener, so that the test can deliver messages at moments of its choosing.
  const onMessage = (listener: typeof tell) => {
    tell = listener;
    return () => {};
  };
  window.api = { presence: { snapshot, onMessage } } as never;
  const online = () => [...usePresence.getState().online];
  // Stands for what an earlier visit has left behind; the first snapshot has to replace it whole.
  usePresence.getState().setRoster(["left long ago"]);

  snapshot.mockResolvedValue({ online: ["ada"] });
  const stop = connectPresence();
  await vi.waitFor(() => expect(online()).toEqual(["ada"]));
  tell({ type: "patch", userId: "ben", online: true });
  tell({ type: "patch", userId: "ada", online: false });
  expect(online()).toEqual(["ben"]);
  stop();

  // The roster arrives before the second snapshot's answer, which still says "ada" and now must be
  // ignored.
  connectPresence();
  tell({ type: "roster", online: ["cy"] });
  // Waits for the second connection's answer. Without this the check would pass before the late
  // answer had a chance to overwrite the roster.
  await snapshot.mock.results[1]?.value;
  expect(online()).toEqual(["cy"]);
});
