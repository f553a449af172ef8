/*
 * Compares the preferred keyboard layout in the preferences store with the one passed in, and
 * shows a notice only while they differ. The component keeps no state of its own: re-assessing is
 * left to the parent through the callback.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { usePreferences } from "@quillfield/app-state";
import { Button } from "@quillfield/design-system";
import type { KeyboardLayout } from "@quillfield/engine";
import { LABEL } from "@quillfield/roadmap";

interface RoadmapLayoutNoticeProps {
  /** The one that the plan was built for. */
  layout: KeyboardLayout;
  onReassess: () => void;
}

export function RoadmapLayoutNotice({ layout, onReassess }: RoadmapLayoutNoticeProps) {
  const preferred = usePreferences((state) => state.keyboardLayout);
  // Equal layouts render nothing, so the sentence below can speak of two different ones.
  if (preferred === layout) return null;
  return (
    <div
      role="status"
      className="flex flex-wrap items-center justify-between gap-4 rounded-xl border px-5 py-3 text-sm"
    >
      <p>
        Built for {LABEL[layout]}. Your layout is now {LABEL[preferred]}, so these drills and their
        analysis assume {LABEL[layout]}.
      </p>
      <Button
        variant="outline"
        size="sm"
        analyticsId={AnalyticsControl.RoadmapReassess}
        onClick={onReassess}
      >
        Re-assess
      </Button>
    </div>
  );
}
