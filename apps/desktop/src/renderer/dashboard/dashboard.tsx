import { useFeatureFlags } from "@quillfield/app-state";
import { DashboardScreen } from "@quillfield/dashboard-ui";
import { LibraryLaunchCta } from "@quillfield/library-ui";
import { lazy, Suspense } from "react";
import { isOffered, SCREENS } from "../shell/screens";

// Brings the whole course with it, which nobody waits for here.
const AcademyCard = lazy(async () => ({ default: (await import("./academy-card")).AcademyCard }));

/** Hands the dashboard what it shows of the other features. */
export function Dashboard() {
  const flags = useFeatureFlags((state) => state.flags);
  return (
    <DashboardScreen
      isOffered={(screen) => isOffered(SCREENS[screen], flags)}
      libraryLaunch={<LibraryLaunchCta />}
      academyCard={
        <Suspense fallback={<div className="min-h-64 rounded-xl border bg-card" />}>
          <AcademyCard />
        </Suspense>
      }
    />
  );
}
