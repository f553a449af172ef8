import { PageActionsSlotProvider, useUi } from "@quillfield/app-state";
import { ReplaysScreen } from "@quillfield/replay-ui";
import { PracticeBand } from "./practice-band";

/** Where the app opens: the ways into a run, and the latest ones. */
export function StartScreen() {
  const typingOpen = useUi((state) => state.typingOpen);
  return (
    <div className="flex flex-col gap-8">
      <PracticeBand />
      <section aria-labelledby="latest-runs" className="flex flex-col gap-4">
        <h2 id="latest-runs" className="font-display font-semibold text-lg tracking-tight">
          Latest runs
        </h2>
        {/* The filters belong to the library's own screen. */}
        <PageActionsSlotProvider value={null}>
          {/* Read anew when the typing sheet closes: a run may have been filed. */}
          <ReplaysScreen key={String(typingOpen)} />
        </PageActionsSlotProvider>
      </section>
    </div>
  );
}
