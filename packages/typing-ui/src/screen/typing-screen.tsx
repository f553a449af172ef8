import { type ReactNode, useState } from "react";
import { ResultsView } from "../results/results-view";
import type { RunTarget } from "../session/live-stats";
import { SessionToolbar, type SessionToolbarProps } from "../session/session-toolbar";
import { SessionView } from "../session/session-view";
import { ErrorView } from "../setup/error-view";
import type { SetupMode } from "../setup/setup-modes";
import { SetupView } from "../setup/setup-view";
import { useTyping } from "../store/typing-store-context";

export interface TypingScreenProps extends SessionToolbarProps {
  /** The modes that the setup offers. */
  modes?: readonly SetupMode[];
  /** What is typed, beside the toolbar. */
  header?: ReactNode;
  /** What the header asks for. */
  target?: RunTarget | undefined;
  /** What a finished run's host offers next, beside the results' own buttons. */
  resultActions?: ReactNode;
}

/** Shows the run of the nearest typing store, from its setup to its results. */
export function TypingScreen({
  modes,
  header,
  target,
  resultActions,
  ...toolbar
}: TypingScreenProps) {
  return (
    <div className="relative flex h-full min-h-0 flex-col">
      <div className="absolute top-4 right-4 z-10">
        <SessionToolbar {...toolbar} />
      </div>
      {header && (
        <header className="flex min-h-17 shrink-0 items-center gap-6 border-b py-3 ps-8 pe-28">
          {header}
        </header>
      )}
      <PhaseView modes={modes} target={target} resultActions={resultActions} />
    </div>
  );
}

function PhaseView({
  modes,
  target,
  resultActions,
}: Pick<TypingScreenProps, "modes" | "target" | "resultActions">) {
  const phase = useTyping((state) => state.phase);
  const [shown, setShown] = useState(phase);
  // While the next text loads, the last view stays: another one would only flash up.
  if (phase !== "loading" && phase !== shown) setShown(phase);
  switch (phase === "loading" ? shown : phase) {
    case "setup":
    case "loading":
      return <SetupView {...(modes && { modes })} />;
    case "armed":
    case "running":
      return <SessionView target={target} />;
    case "complete":
      return <ResultsView target={target} actions={resultActions} />;
    case "error":
      return <ErrorView />;
  }
}
