/*
 * Asks for the dashboard summary over IPC while a test service gives partial, unreadable, refused
 * and empty answers. Missing fields become null one by one, whereas an unusable answer makes the
 * whole summary null. The refusal carries a valid body, so its status alone decides.
 */
import { IPC } from "@quillfield/validators/ipc";
import { expect, test } from "vitest";
import { callMain } from "../../../test/electron";
import { startService } from "../../../test/service";
import { mountDashboardIpc } from "./dashboard-ipc";

const unknown = {
  competitions: null,
  throwdowns: null,
  badgeCount: null,
  gameCount: null,
  libraryCount: null,
};

test.each([
  ["part of it", { json: { badgeCount: 3, more: 1 } }, { ...unknown, badgeCount: 3 }],
  ["a race that can't be read", { json: { badgeCount: 3, throwdowns: [{}] } }, null],
  ["a refusal", { status: 503, json: unknown }, null],
  ["nothing", { bytes: Buffer.from("null") }, null],
])("a service that answers %s", async (_, answer, summary) => {
  const { signedFetch } = await startService({ "GET /api/me/dashboard": answer });
  mountDashboardIpc({ signedFetch });
  expect(await callMain(IPC.dashboardSummary)).toEqual(summary);
});
