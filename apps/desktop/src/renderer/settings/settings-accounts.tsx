/*
 * Shows who is signed in, with a way to log out, the choice of account type and the activity
 * heatmap. The heatmap loads on its own, and the rest doesn't wait for it.
 */
import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { getApi, useAccount, useSession } from "@quillfield/app-state";
import { Avatar, AvatarFallback, Button } from "@quillfield/design-system";
import { lazy, Suspense, useId } from "react";
import { AccountModeSwitcher } from "../account/account-mode-switcher";
import { initials } from "./initials";

/**
 * lazy() needs a default export, which the imported module provides. The call stays outside the
 * component, since a new lazy type at each render would mount the heatmap afresh.
 */
const ActivityHeatmap = lazy(() => import("./activity-heatmap"));

export function SettingsAccounts() {
  const headingId = useId();
  return (
    <>
      <IdentityHeader />
      <section
        aria-labelledby={headingId}
        className="flex items-center justify-between gap-6 border-t pt-7"
      >
        <h3 id={headingId} className="font-medium text-sm">
          Account type
        </h3>
        <AccountModeSwitcher />
      </section>
      <Suspense fallback={null}>
        <ActivityHeatmap />
      </Suspense>
    </>
  );
}

function IdentityHeader() {
  const account = useAccount((state) => state.me?.user);
  const session = useSession((state) => state.user);
  // An empty name falls through to the session's as a missing one does, which ?? would not do.
  // With neither name nor email the avatar shows "?" and the heading a dash.
  const name = account?.name || session?.name || "";
  const email = account?.email || session?.email || "";
  return (
    <div className="flex items-center gap-5">
      <Avatar className="size-16">
        <AvatarFallback aria-hidden="true" className="bg-primary/12 text-foreground text-xl">
          {initials(name, email)}
        </AvatarFallback>
      </Avatar>
      <div className="min-w-0 flex-1">
        <h3 className="truncate font-display font-semibold text-2xl tracking-tight">
          {name || "—"}
        </h3>
        <p className="truncate text-muted-foreground text-sm">{email}</p>
      </div>
      <Button variant="outline" analyticsId={null} onClick={logOut}>
        Log out
      </Button>
    </div>
  );
}

function logOut(): void {
  // Tracked before the request, so the event doesn't depend on its outcome.
  analytics.track(AnalyticsEvent.SignedOut);
  // Even when the service can't be told, the session ends on this machine.
  getApi()
    .app.signOut()
    .catch(() => {});
}
