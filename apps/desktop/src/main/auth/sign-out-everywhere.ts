interface Answer {
  error: unknown;
}

interface SignOutSteps {
  revokeSessions: () => Promise<Answer>;
  signOut: () => Promise<unknown>;
  afterSignOut: () => void;
}

/** Signs this device out in any case; answers whether every other one was as well. */
export function createSignOutEverywhere({ revokeSessions, signOut, afterSignOut }: SignOutSteps) {
  return async (): Promise<boolean> => {
    let revoked = false;
    try {
      revoked = !(await revokeSessions()).error;
    } catch (error) {
      console.error("[auth] revoke-sessions failed; signing out locally anyway", error);
    }
    try {
      await signOut();
    } catch (error) {
      console.error("[auth] sign-out request failed (local cache already cleared)", error);
    }
    afterSignOut();
    return revoked;
  };
}
