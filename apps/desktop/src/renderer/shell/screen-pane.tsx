import {
  PageScrollProvider,
  type ScreenId,
  useFeatureFlags,
  useFocusOn,
  usePageScroll,
} from "@quillfield/app-state";
import { Button, cn } from "@quillfield/design-system";
import { Suspense, useDeferredValue, useLayoutEffect, useState } from "react";
import { ErrorBoundary } from "./error-boundary";
import { isOffered, SCREENS } from "./screens";

const MEASURE = {
  standard: "@container mx-auto w-full max-w-[1440px] px-8 pt-2 pb-10",
  /** Such a screen caps its own content at the same width. */
  bleed: "w-full",
} as const;

interface ScreenPaneProps {
  screen: ScreenId;
}

/** The scrolling pane with the one screen that is shown. */
export function ScreenPane(props: ScreenPaneProps) {
  // The last screen stays until the next one has loaded. Behind an empty pane, React would hold the
  // new screen back for 300 ms.
  const screen = useDeferredValue(props.screen);
  const { Content, width = "standard" } = SCREENS[screen];
  const flags = useFeatureFlags((state) => state.flags);
  const [pane, setPane] = useState<HTMLElement | null>(null);
  return (
    <div
      ref={setPane}
      className={cn(
        // Words for screen readers alone are placed: outside the pane they would stretch the page.
        "relative min-h-0 flex-1 overflow-y-auto",
        width === "standard" && "[scrollbar-gutter:stable]",
      )}
    >
      <PageScrollProvider value={pane}>
        <div className={cn("flex min-h-full flex-col", MEASURE[width])}>
          <Suspense fallback={null}>
            <ScrollToTop key={`top-${screen}`} />
            <ErrorBoundary
              key={screen}
              fallback={(retry) => (
                <div className="grid flex-1 place-content-center justify-items-center gap-4 py-24 text-center">
                  <div role="alert">
                    <h2 className="font-semibold text-lg">This page ran into a problem</h2>
                    <p className="mt-1 text-muted-foreground text-sm">
                      The rest of Quillfield still works.
                    </p>
                  </div>
                  <Button variant="outline" onClick={retry}>
                    Try again
                  </Button>
                </div>
              )}
            >
              <Content isOffered={(id) => isOffered(SCREENS[id], flags)} />
            </ErrorBoundary>
            <FocusHeading key={`heading-${screen}`} screen={screen} />
          </Suspense>
        </div>
      </PageScrollProvider>
    </div>
  );
}

/** Stands before the screen, whose own effects run later and may restore an offset. */
function ScrollToTop() {
  const pane = usePageScroll();
  useLayoutEffect(() => {
    if (pane) pane.scrollTop = 0;
  }, [pane]);
  return null;
}

/** Stands after the screen, a control of which may take the focus. */
function FocusHeading({ screen }: ScreenPaneProps) {
  const pane = usePageScroll();
  // The title of a screen from the rail stands in the header.
  useFocusOn(SCREENS[screen].rail ? document.body : pane, screen);
  return null;
}
