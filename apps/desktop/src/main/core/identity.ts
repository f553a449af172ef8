import { PERSONAL_CONTEXT } from "@quillfield/db";
import { type LastKnownProfiles, MeResult } from "@quillfield/validators/account";
import type { AccessSnapshot } from "./access-snapshot";
import type { ApiClient } from "./api-client";
import { createTurns } from "./turns";

/** Beyond it, a list of what lies here would keep its reader waiting for nothing. */
const PATIENCE_MS = 2_000;

/** The signed-in user in the active profile; a null organisation is the personal one. */
export interface ActiveContext {
  userId: string;
  organizationId: string | null;
  contextId: string;
  /** Set when the service couldn't confirm it: it may have another user or profile active by now. */
  isLastKnown?: true;
}

/** A user in one profile. */
export type ProfileOwner = Pick<ActiveContext, "userId" | "contextId">;

export type Identity = ReturnType<typeof createIdentity>;

export function createIdentity(deps: {
  apiGet: ApiClient["apiGet"];
  accessSnapshot: () => AccessSnapshot;
  patienceMs?: number;
}) {
  const { apiGet, accessSnapshot, patienceMs = PATIENCE_MS } = deps;
  let signOuts = 0;
  let profileSwitches = 0;

  const rememberAccess = (remember: (snapshot: AccessSnapshot) => void) => {
    try {
      remember(accessSnapshot());
    } catch (error) {
      console.error("[ipc] could not persist the access snapshot", error);
    }
  };

  /** For long work in the name of one user: tells whether it may go on. */
  function watch() {
    const before = { signOuts, profileSwitches };
    const isSameUser = () => signOuts === before.signOuts;
    return {
      isSameUser,
      isSameProfile: () => isSameUser() && profileSwitches === before.profileSwitches,
    };
  }

  /** The account, asked anew from the service; `purpose` names the reader in the log. */
  async function askAccount(purpose: string): Promise<MeResult | null> {
    const { isSameUser, isSameProfile } = watch();
    const body = await apiGet("/api/me");
    // An answer on its way during a sign-out belongs to the user who has left.
    if (body === null || !isSameUser()) return null;
    const me = MeResult.safeParse(body);
    if (!me.success) {
      console.error(`[ipc] wire shape mismatch ${purpose}`, me.error);
      return null;
    }
    // One on its way during a profile switch may name the profile that was left.
    if (isSameProfile()) rememberAccess((snapshot) => snapshot.remember(me.data));
    return me.data;
  }

  /** The account as it stands when this answers, for whoever shows it. */
  async function readAccount(purpose: string): Promise<MeResult | null> {
    const { isSameProfile } = watch();
    const me = await askAccount(purpose);
    return me && !isSameProfile() ? readAccount(purpose) : me;
  }

  /** Who used the app, and in which profile, when this was called. */
  async function getActiveContext(): Promise<ActiveContext | null> {
    const me = await askAccount("resolving active context for session store");
    return me && activeContext(me.user.id, me.activeOrganizationId);
  }

  /** Who used the app when the service last answered; null after a sign-out. */
  function lastKnownContext(): ActiveContext | null {
    const record = accessSnapshot().read();
    if (!record) return null;
    return { ...activeContext(record.userId, record.activeOrganizationId), isLastKnown: true };
  }

  /**
   * Runs one such work at a time, and none during a profile switch. The service files a run under
   * the profile that is active when it arrives, so whatever sends one has to run in here.
   */
  const withFixedProfile = createTurns();

  return {
    readAccount,
    withFixedProfile,
    getActiveContext,
    getCurrentUserId: async () => (await getActiveContext())?.userId ?? null,
    /** The active context, or the last known one while the service is slow or can't be reached. */
    async resolveIdentity(): Promise<ActiveContext | null> {
      const asked = getActiveContext();
      const late = new Promise<null>((resolve) => setTimeout(resolve, patienceMs, null));
      return (await Promise.race([asked, late])) ?? lastKnownContext() ?? asked;
    },
    watch,
    /** Every profile switch runs inside: the service may turn at any moment of it. */
    async switchProfile(
      organizationId: string | null,
      change: () => Promise<boolean>,
    ): Promise<boolean> {
      const { isSameUser } = watch();
      profileSwitches++;
      try {
        const isSwitched = await withFixedProfile(change);
        if (isSwitched && isSameUser()) {
          rememberAccess((snapshot) => snapshot.rememberProfile(organizationId));
        }
        return isSwitched;
      } finally {
        profileSwitches++;
      }
    },
    lastKnownContext,
    /** For a database that has only begun, where the service may be away: somebody is signed in. */
    rememberUser: (userId: string) => rememberAccess((snapshot) => snapshot.rememberUser(userId)),
    lastKnownProfiles: (): LastKnownProfiles | null => accessSnapshot().read(),
    /** To be called when somebody signs in or out: nothing learnt before may outlive the session. */
    forget(): void {
      signOuts++;
      rememberAccess((snapshot) => snapshot.clear());
    },
  };
}

function activeContext(userId: string, organizationId: string | null): ActiveContext {
  return { userId, organizationId, contextId: organizationId ?? PERSONAL_CONTEXT };
}
