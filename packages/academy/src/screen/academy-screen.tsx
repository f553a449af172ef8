import { AnalyticsControl } from "@quillfield/analytics";
import { PageActions, useContextKey, usePreferences } from "@quillfield/app-state";
import { Button, Icon } from "@quillfield/design-system";
import { useEffect, useState } from "react";
import { ChapterRunner } from "../chapter/chapter-runner";
import { AcademyDashboard } from "../dashboard/academy-dashboard";
import { DownloadsDialog } from "../downloads/downloads-dialog";
import { LessonRunner } from "../lesson/lesson-runner";
import { AcademyPath } from "../path/academy-path";
import { stepsForLesson } from "../progress/lesson-steps";
import { useAcademy } from "../store/use-academy";

export function AcademyScreen() {
  const contextKey = useContextKey();
  const [downloadsOpen, setDownloadsOpen] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each profile has its own progress.
  useEffect(() => void useAcademy.getState().refresh(), [contextKey]);
  return (
    <>
      <PageActions>
        <ViewButton />
        <Button
          variant="outline"
          size="sm"
          className="ms-auto"
          analyticsId={AnalyticsControl.AcademyOpenDownloads}
          onClick={() => setDownloadsOpen(true)}
        >
          <Icon name="download" size="sm" />
          Downloads
        </Button>
      </PageActions>
      <View />
      <DownloadsDialog open={downloadsOpen} onClose={() => setDownloadsOpen(false)} />
    </>
  );
}

function ViewButton() {
  const view = useAcademy((state) => state.view);
  const { openPath, openDashboard } = useAcademy.getState();
  // The chapter's own head has the same way back.
  if (view === "chapter") return null;
  // With keys, or the focus would stay on what is then the way back.
  return view === "dashboard" ? (
    <Button
      key="path"
      variant="outline"
      size="sm"
      analyticsId={AnalyticsControl.AcademyOpenPath}
      onClick={openPath}
    >
      All lessons
    </Button>
  ) : (
    <Button
      key="dashboard"
      variant="ghost"
      size="sm"
      className="-ms-3.5"
      analyticsId={AnalyticsControl.AcademyOpenDashboard}
      onClick={openDashboard}
    >
      <Icon name="layoutDashboard" size="sm" />
      Dashboard
    </Button>
  );
}

/** A finished lesson is opened to be typed again: from its start, not from its summary. */
function openFromPath(ordinal: number): void {
  const { openLesson, progressFor } = useAcademy.getState();
  const lastStep = stepsForLesson(ordinal).length - 1;
  const isFinished = (progressFor(ordinal)?.resumeStep ?? 0) >= lastStep;
  openLesson(ordinal, isFinished ? 0 : undefined);
}

function View() {
  const { view, dashboard, lessons, chapters, loading } = useAcademy();
  const { openChapter, openPath, continueCourse } = useAcademy.getState();
  const layout = usePreferences((state) => state.keyboardLayout);
  switch (view) {
    case "chapter":
      return <ChapterRunner />;
    case "lesson":
      return <LessonRunner layout={layout} />;
    case "path":
      return <AcademyPath lessons={lessons} onOpen={openFromPath} />;
    case "dashboard":
      return dashboard ? (
        <AcademyDashboard
          lessons={lessons}
          chapters={chapters}
          data={dashboard}
          layout={layout}
          onContinue={continueCourse}
          onBrowse={openPath}
          onOpenChapter={openChapter}
        />
      ) : (
        <div className="grid flex-1 place-content-center justify-items-center gap-3 text-muted-foreground">
          <Icon name="academy" size="xl" />
          <p>{loading ? "Loading your progress…" : "Academy"}</p>
        </div>
      );
  }
}
