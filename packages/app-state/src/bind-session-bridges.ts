import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { getSignInBridge, type SignInErrorContext } from "./bridge";
import { useSession } from "./use-session";

/** Keeps `useSession` in step with the sign-in client; answers a function that stops it. */
export function bindSessionBridges(): () => void {
  const bridge = getSignInBridge();
  const { setUser, setError } = useSession.getState();

  // An event that came first knows better than an answer asked for before it.
  const applyFirstUser = (user: Parameters<typeof setUser>[0]) => {
    if (useSession.getState().phase === "loading") setUser(user);
  };
  bridge.getUser().then(
    (user) => applyFirstUser(user ?? null),
    (error: unknown) => {
      console.warn("[auth] the signed-in user could not be read", error);
      applyFirstUser(null);
    },
  );

  const unsubscribe = [
    bridge.onAuthenticated((user) => {
      setUser(user);
      analytics.track(AnalyticsEvent.SignInCompleted, { method: "browser" });
    }),
    bridge.onUserUpdated((user) => setUser(user ?? null)),
    bridge.onAuthError((context) => setError(errorText(context))),
  ];
  return () => {
    for (const stop of unsubscribe) stop();
  };
}

function errorText({ statusText, error, message }: SignInErrorContext): string {
  const isText = (value: unknown): value is string => typeof value === "string" && value !== "";
  return [statusText, error, message].find(isText) ?? "Authentication failed";
}
