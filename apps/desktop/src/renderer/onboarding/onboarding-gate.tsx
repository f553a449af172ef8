/*
 * Decides between a loading notice, the first run and the app itself, from the onboarding store
 * that it loads on mount.
 */
import { lazy, type ReactNode, Suspense, useEffect } from "react";
import { LoadingNotice } from "../loading-notice";
import { useOnboarding } from "./use-onboarding";

/**
 * `lazy` wants a default export, so the named one is wrapped. The import starts only when the
 * shell is first rendered.
 */
const OnboardingShell = lazy(async () => ({
  default: (await import("./onboarding-shell")).OnboardingShell,
}));

/** Shows the first run until it is finished, and the app from then on. */
export function OnboardingGate({ children }: { children: ReactNode }) {
  const loaded = useOnboarding((state) => state.loaded);
  const isDone = useOnboarding((state) => state.step === "done");
  const load = useOnboarding((state) => state.load);
  useEffect(() => void load(), [load]);

  // Comes before the check for "done", so that neither the app nor the first run flashes up before
  // the stored step is known.
  if (!loaded) return <LoadingNotice />;
  if (isDone) return children;
  return (
    <Suspense fallback={<LoadingNotice />}>
      <OnboardingShell />
    </Suspense>
  );
}
