/*
 * Calls a handler the way a page would, through the electron test helper, and checks the gates
 * before the work: first the frame's address, then the payload.
 */
import { SetActiveOrganizationInput } from "@quillfield/validators/account";
import { IPC } from "@quillfield/validators/ipc";
import { beforeEach, describe, expect, test, vi } from "vitest";
import { callMain } from "../../../test/electron";
import { handle } from "./handle";
import { ownPages } from "./own-pages";

describe("handle", () => {
  const channel = IPC.appSetActiveOrganization;
  const work = vi.fn(async () => true);
  beforeEach(() => {
    work.mockClear();
    // `empty` differs from what the work answers, so each result tells which path was taken.
    handle(channel, { input: SetActiveOrganizationInput, empty: false }, work);
  });

  test("gives the work the checked payload, without unknown fields", async () => {
    const payload = { organizationId: "org", userId: "someone else" };
    expect(await callMain(channel, payload)).toBe(true);
    expect(work).toHaveBeenCalledWith({ organizationId: "org" }, expect.anything());
  });

  test.each([undefined, {}, { organizationId: "" }])(
    "answers the empty value to %j",
    async (payload) => {
      expect(await callMain(channel, payload)).toBe(false);
      expect(work).not.toHaveBeenCalled();
    },
  );

  // The payload is valid here, so the address alone causes the refusal. An empty address is also
  // what a call without a sender frame is judged by.
  test.each(["", "https://example.com/", "qf-game://one/", "file:///tmp/dropped.html"])(
    "refuses a frame at %j",
    async (url) => {
      await expect(callMain(channel, { organizationId: null }, { url })).rejects.toThrow(
        `[ipc] forbidden sender frame: ${url}`,
      );
      expect(work).not.toHaveBeenCalled();
    },
  );

  test("takes the app's page with any hash or query", async () => {
    // Ownership is decided by the origin or the file path, and neither contains the query or the
    // hash.
    const url = `${ownPages.url()}?a=b#debug`;
    expect(await callMain(channel, { organizationId: null }, { url })).toBe(true);
  });
});
