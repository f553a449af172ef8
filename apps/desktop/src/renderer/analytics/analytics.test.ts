// @vitest-environment jsdom
import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { useAccount, useSession, useUi } from "@quillfield/app-state";
import type { AnalyticsConsentValue } from "@quillfield/validators/analytics";
import { beforeEach, expect, test, vi } from "vitest";
import { useAnalyticsConsent } from "./use-analytics-consent";
import { wireAnalytics } from "./wire-analytics";

/**
 * The two ends of the bridge: `ga4` is what goes on to the main process, `analyticsRecord` what
 * developers see.
 */
const ga4 = vi.fn(async (_payload: unknown) => {});
const analyticsRecord = vi.fn(async (_record: unknown) => {});
const setConsent = vi.fn();

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(console, "info").mockReturnValue();
  window.api = {
    platform: { os: "linux", osVersion: "", arch: "x64" },
    analytics: { ga4, setConsent },
    debug: { analyticsRecord },
  } as never;
  // The screen id has a hyphen; the page reported for it is `help_doc`.
  useUi.setState({ activeScreen: "help-doc" });
  wireAnalytics();
});

test("an event tells who was there, and where, when it happened", async () => {
  useSession.getState().setUser({ id: "ada", name: "Ada", email: "ada@example.com" });
  useAccount.setState({
    me: { analyticsUserId: "pseudonym", activeOrganizationId: null } as never,
  });
  analytics.track(AnalyticsEvent.SignedOut);
  // Signs out before the flush, so the first record is right only if its context was taken when
  // the event was tracked. The account stays in its store, yet without a user the second event
  // belongs to a guest.
  useSession.getState().setUser(null);
  analytics.track(AnalyticsEvent.AppOpened);
  await analytics.flush();
  const records = analyticsRecord.mock.calls.map(([record]) => record);
  expect(records).toMatchObject([
    {
      name: "signed_out",
      properties: { page: "help_doc" },
      context: { userId: "ada", analyticsId: "pseudonym", profile: "personal", arch: "x64" },
    },
    {
      name: "app_opened",
      properties: { page: "sign_in" },
      context: { userId: "guest", analyticsId: null, profile: "none", os: "linux" },
    },
  ]);
  // The bridge gave an empty version, which becomes null and doesn't appear in the record.
  expect(records[0]).not.toHaveProperty("context.osVersion");
  // Neither the user's id nor the name may be in what goes to the main process.
  expect(JSON.stringify(ga4.mock.calls)).not.toMatch(/"ada"|Ada/);
});

// No answer yet lets events through; only "denied" holds them back. The debug record is made in
// all three cases.
test.each([
  [null, 1],
  ["granted", 1],
  ["denied", 0],
] as const)("with the answer %s, %i events go on to the main process", async (value, sent) => {
  useAnalyticsConsent.setState({ value });
  analytics.track(AnalyticsEvent.AppOpened);
  await analytics.flush();
  expect(ga4).toHaveBeenCalledTimes(sent);
  expect(analyticsRecord).toHaveBeenCalledOnce();
});

test("a decline of the system's counts as the user's own", async () => {
  const state = { value: "denied" as AnalyticsConsentValue, configured: true, tracking: "denied" };
  // The main process answers "denied" to a grant, and its answer replaces the choice.
  setConsent.mockResolvedValueOnce(state);
  expect(await useAnalyticsConsent.getState().choose("granted")).toBe("denied");
  // When the call fails there is no answer to overrule the user, so the choice itself stands.
  setConsent.mockRejectedValueOnce(new Error("closed"));
  expect(await useAnalyticsConsent.getState().choose("granted")).toBe("granted");
});
