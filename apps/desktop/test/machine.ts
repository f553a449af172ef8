/*
 * Wires the app's own modules into one object, with a database file and a log folder under
 * `folder` and requests that go to `url`. What the API client, the preferences, the worker and the
 * backfill send passes through `signedFetch`, where a test can hold it up. `file` finds out who is
 * signed in before it saves, and the worker and the backfill use that same store.
 */
import { join } from "node:path";
import { openFile } from "@quillfield/db";
import { typedRun } from "@quillfield/validators/testing";
import { createAccountPreferences } from "../src/main/app/account-preferences";
import { createAccessSnapshot } from "../src/main/core/access-snapshot";
import { createApiClient } from "../src/main/core/api-client";
import { createAppMeta } from "../src/main/core/app-meta";
import { createIdentity } from "../src/main/core/identity";
import { createSignedFetch, type SignedFetch } from "../src/main/core/signed-fetch";
import { createSessionStore } from "../src/main/sessions/session-store";
import { createBackfill } from "../src/main/sessions/sync/session-backfill";
import { createSyncWorker } from "../src/main/sessions/sync/sync-worker";

/** All that files and syncs runs on one machine, signed in to a running service. */
export function createMachine({
  url,
  cookie,
  folder,
}: {
  url: string;
  cookie: string;
  folder: string;
}) {
  // An object rather than a string, because `getCookie` reads the field when it is called: a test
  // can put in another cookie, and `signOut` can empty it, without a new client.
  const session = { cookie };
  const raw = openFile(join(folder, "quillfield.db"));
  const store = createSessionStore({ raw, logsDir: join(folder, "logs") });
  const send = createSignedFetch({
    apiBaseUrl: url,
    protocolScheme: "quillfield-local",
    accessHeaders: {},
    getCookie: () => session.cookie,
  });
  /** Lets a test step in while a request or an answer is on its way. */
  const hooks = { onSend: async (_path: string) => {}, onAnswer: async (_path: string) => {} };
  // Looks up the hooks at each call, so a test can replace them after the machine is built.
  // `onAnswer` is awaited when the service has already answered but the caller doesn't know it
  // yet.
  const signedFetch: SignedFetch = async (path, options) => {
    await hooks.onSend(path);
    const response = await send(path, options);
    await hooks.onAnswer(path);
    return response;
  };
  const snapshot = createAccessSnapshot(raw);
  const { apiGet } = createApiClient(signedFetch);
  const identity = createIdentity({
    apiGet,
    accessSnapshot: () => snapshot,
    // On a busy machine, an answer that is only late would count as none.
    patienceMs: 600_000,
  });
  const { watch: watchIdentity, withFixedProfile } = identity;
  const preferences = createAccountPreferences({
    signedFetch,
    apiGet,
    meta: createAppMeta(raw),
    onChanged() {},
  });
  const worker = createSyncWorker({
    store,
    signedFetch,
    watchIdentity,
    withFixedProfile,
    readPreferences: preferences.read,
    batchSize: 4,
  });
  // Makes a new backfill at each call, for whoever is signed in then. The id is awaited before
  // `watch` is called, so the watch doesn't span the lookup.
  const backfill = async () => {
    const userId = (await identity.getCurrentUserId()) ?? "";
    const { isSameUser } = identity.watch();
    return createBackfill({
      store,
      signedFetch,
      userId,
      isSameUser,
      onArrived() {},
      pageLimit: 2,
    }).run();
  };
  const switchProfile = (organizationId: string | null) =>
    identity.switchProfile(organizationId, async () => {
      // Sent with plain `fetch`, so the hooks don't see it. `response.ok` tells the identity
      // whether the service accepted the change.
      const response = await fetch(`${url}/api/auth/organization/set-active`, {
        method: "POST",
        headers: { origin: url, "content-type": "application/json", cookie: session.cookie },
        body: JSON.stringify({ organizationId }),
      });
      return response.ok;
    });
  const signOut = () => {
    session.cookie = "";
    identity.forget();
  };
  // The default run is made anew at each call, so two calls never file the same id.
  const file = async (run = typedRun()) => {
    const context = await identity.resolveIdentity();
    if (!context) throw new Error("nobody is signed in");
    store.saveSession(context.userId, run, context.organizationId);
    return run.summary.session_id;
  };
  return {
    session,
    raw,
    store,
    hooks,
    identity,
    worker,
    backfill,
    signedFetch,
    file,
    signOut,
    switchProfile,
  };
}
