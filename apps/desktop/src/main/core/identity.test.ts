/*
 * Tests who counts as the signed-in user while answers from the service are late, missing or
 * overtaken by a sign-out or a profile switch. `apiGet` is a mock whose promises the tests settle
 * by hand, which fixes the order of events. The access snapshot is a real one on an in-memory
 * database, so what is remembered passes through SQLite.
 */
import Database from "better-sqlite3";
import { beforeEach, describe, expect, onTestFinished, test, vi } from "vitest";
import { createAccessSnapshot } from "./access-snapshot";
import { createIdentity } from "./identity";

const account = (organizationId: string | null) => ({
  user: { id: "ada", email: "ada@example.com", name: "Ada", emailVerified: true },
  activeOrganizationId: organizationId,
  organizations: [],
});

describe("createIdentity", () => {
  const apiGet = vi.fn<(path: string) => Promise<unknown>>();
  let identity: ReturnType<typeof createIdentity>;
  beforeEach(() => {
    const snapshot = createAccessSnapshot(new Database(":memory:"));
    identity = createIdentity({ apiGet, accessSnapshot: () => snapshot });
  });

  test("answers the active profile of the moment and remembers it for later", async () => {
    // Null is what `apiGet` gives on any failure, so from here on the service is away except for
    // the single answers queued below.
    apiGet.mockResolvedValue(null);
    expect(await identity.resolveIdentity()).toBeNull();
    apiGet.mockResolvedValueOnce(account("org"));
    const inOrganization = { userId: "ada", organizationId: "org", contextId: "org" };
    expect(await identity.getActiveContext()).toEqual(inOrganization);
    // The queued answer is used up, so this one comes from the snapshot and is marked as last
    // known.
    expect(await identity.resolveIdentity()).toEqual({ ...inOrganization, isLastKnown: true });

    apiGet.mockResolvedValueOnce(account(null));
    const personal = { userId: "ada", organizationId: null, contextId: "personal" };
    expect(await identity.getActiveContext()).toEqual(personal);

    // Unlike `resolveIdentity`, this never falls back on the snapshot.
    expect(await identity.getActiveContext()).toBeNull();
    expect(await identity.resolveIdentity()).toEqual({ ...personal, isLastKnown: true });
  });

  test("drops an account that was asked for before the sign-out", async () => {
    const answer = Promise.withResolvers<unknown>();
    apiGet.mockResolvedValue(null).mockReturnValueOnce(answer.promise);
    const reading = identity.getActiveContext();
    // The request is already under way, so its answer meets a higher sign-out count: it is neither
    // returned nor remembered, which the last line confirms.
    identity.forget();
    answer.resolve(account(null));
    expect(await reading).toBeNull();
    expect(await identity.resolveIdentity()).toBeNull();
  });

  test("remembers the profile that was switched to, whatever was asked for before", async () => {
    apiGet.mockResolvedValueOnce(account(null));
    await identity.getActiveContext();
    const late = Promise.withResolvers<unknown>();
    // Both readers below take their answer from this one promise, so both are overtaken by the
    // same switch.
    apiGet.mockReturnValueOnce(late.promise).mockReturnValueOnce(late.promise);
    const acting = identity.getActiveContext();
    const showing = identity.readAccount("for the test");
    await identity.switchProfile("org", async () => true);
    expect(identity.lastKnownContext()).toMatchObject({ organizationId: "org" });
    // `readAccount` asks again when the profile has changed meanwhile, and this null is what its
    // second request gets.
    apiGet.mockResolvedValueOnce(null);
    late.resolve(account(null));
    // What was done before the switch belongs to the profile that was left.
    expect(await acting).toMatchObject({ organizationId: null });
    expect(await showing).toBeNull();
    // The late answer named the personal profile, but it mustn't overwrite what the switch has
    // remembered.
    expect(identity.lastKnownContext()).toMatchObject({ organizationId: "org" });

    // A switch that the service turned down leaves the remembered profile alone.
    await identity.switchProfile(null, async () => false);
    expect(identity.lastKnownContext()).toMatchObject({ organizationId: "org" });
  });

  test("doesn't keep a reader waiting for a slow service", async () => {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    const answer = Promise.withResolvers<unknown>();
    apiGet.mockReturnValueOnce(answer.promise);
    const first = identity.resolveIdentity();
    // This is past the default patience of 2,000 ms, but with nobody remembered there is nothing
    // to fall back on, so the reader goes on waiting for the service.
    await vi.advanceTimersByTimeAsync(5_000);
    answer.resolve(account("org"));
    expect(await first).toMatchObject({ organizationId: "org" });

    // This request never settles. The account remembered from the first round answers once the
    // patience runs out.
    apiGet.mockReturnValueOnce(new Promise(() => {}));
    const second = identity.resolveIdentity();
    await vi.advanceTimersByTimeAsync(5_000);
    expect(await second).toMatchObject({ organizationId: "org" });
  });

  test("takes no account of an unknown shape", async () => {
    const log = vi.spyOn(console, "error").mockReturnValue();
    apiGet.mockResolvedValueOnce({ user: {} });
    expect(await identity.getActiveContext()).toBeNull();
    expect(log).toHaveBeenCalledOnce();
  });
});

describe("createAccessSnapshot", () => {
  test("knows nobody after a sign-out, also when the disk is full", async () => {
    const database = new Database(":memory:");
    const snapshot = createAccessSnapshot(database);
    const apiGet = async () => account(null);
    const identity = createIdentity({ apiGet, accessSnapshot: () => snapshot });
    await identity.getActiveContext();
    // The trigger aborts each DELETE on `app_meta`, so a sign-out can't remove the stored row. The
    // failure is logged, and still nobody may be known afterwards.
    database.exec(`CREATE TRIGGER full BEFORE DELETE ON app_meta
      BEGIN SELECT RAISE(ABORT, 'disk full'); END`);
    const log = vi.spyOn(console, "error").mockReturnValue();
    identity.forget();
    expect(log).toHaveBeenCalledOnce();
    expect(identity.lastKnownContext()).toBeNull();
    // A fresh answer after the failed sign-out makes the user known again.
    await identity.getActiveContext();
    expect(identity.lastKnownContext()).toMatchObject({ userId: "ada" });
  });

  // Without a user the record is worth nothing. With one, only the unusable parts are replaced:
  // the organisation 7 becomes null, and the missing fields get an empty list and 0.
  test.each([
    ["not JSON", null],
    ['{"activeOrganizationId":null}', null],
    [
      '{"userId":"ada","activeOrganizationId":7}',
      { userId: "ada", activeOrganizationId: null, organizations: [], at: 0 },
    ],
  ])("reads %s", (value, expected) => {
    const database = new Database(":memory:");
    const snapshot = createAccessSnapshot(database);
    // Inserted only after the snapshot was created, as nothing else in this test makes the table.
    database.prepare("INSERT INTO app_meta VALUES ('access_snapshot', ?)").run(value);
    expect(snapshot.read()).toEqual(expected);
  });
});
