/*
 * Shows the store's error message with two ways on: restarting the run or going back to the setup.
 * Both buttons call store actions, and the view keeps no state of its own.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, Icon } from "@quillfield/design-system";
import { useTyping } from "../store/typing-store-context";

export function ErrorView() {
  const errorMessage = useTyping((state) => state.errorMessage);
  const restart = useTyping((state) => state.restart);
  const backToSetup = useTyping((state) => state.backToSetup);
  // Auto margins centre the block while there is room. When it is taller than the view they shrink
  // to zero, so its top can still be reached by scrolling.
  return (
    <div className="flex min-h-0 flex-1 flex-col overflow-y-auto">
      <div className="m-auto flex w-full max-w-xl flex-col items-center gap-5 px-6 py-16 text-center">
        <Icon name="warning" size="xl" className="text-destructive" />
        <p role="alert" className="max-h-[40vh] w-full overflow-y-auto text-balance break-words">
          {errorMessage ?? "Something went wrong."}
        </p>
        <div className="flex flex-wrap justify-center gap-3">
          <Button analyticsId={AnalyticsControl.TypingErrorRetry} onClick={() => void restart()}>
            Try again
          </Button>
          <Button
            variant="outline"
            analyticsId={AnalyticsControl.TypingErrorBackToSetup}
            onClick={backToSetup}
          >
            Back to setup
          </Button>
        </div>
      </div>
    </div>
  );
}
