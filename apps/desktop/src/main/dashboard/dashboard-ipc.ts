/*
 * Answers the page's request for a dashboard summary with a signed call to the service, checked
 * against the shared schema.
 */
import { DashboardSummaryResult } from "@quillfield/validators/dashboard";
import { IPC } from "@quillfield/validators/ipc";
import { z } from "zod";
import { fetchRecord } from "../core/api-client";
import { handleRequest } from "../core/handle";
import type { SignedFetch } from "../core/signed-fetch";

/**
 * Spread beneath the service's answer, so { badgeCount: 3 } keeps its 3 and gains null for the
 * four other fields.
 */
const UNKNOWN: DashboardSummaryResult = {
  competitions: null,
  throwdowns: null,
  badgeCount: null,
  gameCount: null,
  libraryCount: null,
};

/** A service may know less than all of it. */
const SummaryAnswer = z.preprocess(
  (body) => body && { ...UNKNOWN, ...(body as object) },
  DashboardSummaryResult,
);

export function mountDashboardIpc({ signedFetch }: { signedFetch: SignedFetch }): void {
  handleRequest(IPC.dashboardSummary, () =>
    fetchRecord(signedFetch, "/api/me/dashboard", SummaryAnswer),
  );
}
