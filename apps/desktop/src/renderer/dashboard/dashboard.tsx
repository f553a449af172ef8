import { DashboardScreen } from "@quillfield/dashboard-ui";
import { LibraryLaunchCta } from "@quillfield/library-ui";
import { type ComponentProps, lazy, Suspense } from "react";

// Brings the whole course with it, which nobody waits for here.
const AcademyCard = lazy(async () => ({ default: (await import("./academy-card")).AcademyCard }));

/** Hands the dashboard what it shows of the other features. */
export function Dashboard({
  isOffered,
}: Pick<ComponentProps<typeof DashboardScreen>, "isOffered">) {
  return (
    <DashboardScreen
      isOffered={isOffered}
      libraryLaunch={<LibraryLaunchCta />}
      academyCard={
        <Suspense fallback={<div className="min-h-64 rounded-xl border bg-card" />}>
          <AcademyCard />
        </Suspense>
      }
    />
  );
}
