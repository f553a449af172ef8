/*
 * Checks the queue that a route keeps for each user, by recording which calls have begun to read
 * their body.
 */
import { expect, test } from "vitest";
import { type Call, route } from "./route";

test("a user's calls to a route wait for one another, and for nobody else's", async () => {
  const read: string[] = [];
  const upload = route("POST", "/log", () => new Response());
  const save = route("POST", "/save", () => new Response());
  const call = (to: typeof upload, userId: string, what: string, arrives?: Promise<unknown>) =>
    to.answer({
      identify: async () => ({ userId, sessionId: userId, organizationId: null }),
      read: async () => {
        read.push(what);
        await arrives;
        return {} as Call;
      },
      taken: async () => {},
    });

  // Holds the first call in its read, so "queued" must be missing from the list below, while
  // another user and another route get through.
  const slow = Promise.withResolvers<void>();
  const first = call(upload, "ada", "slow", slow.promise);
  const second = call(upload, "ada", "queued");
  await Promise.all([call(upload, "ben", "ben's"), call(save, "ada", "saved")]);
  expect(read.sort()).toEqual(["ben's", "saved", "slow"]);
  // A failed call must still free its place, or the second would wait for ever.
  slow.reject(new Error("The line broke"));
  await expect(first).rejects.toThrow("The line broke");
  expect((await second).status).toBe(200);
});
