/*
 * Shows the current run's summary in one centred line; the capitals are styling alone, so the text
 * itself keeps its case.
 */
import { useTyping } from "../store/typing-store-context";
import { configSummary } from "./config-summary";

export function SessionHeader() {
  const config = useTyping((state) => state.config);
  const typingMode = useTyping((state) => state.prefs.typingMode);
  return (
    <p className="text-center font-medium text-muted-foreground text-xs uppercase tracking-widest">
      {configSummary(config, typingMode)}
    </p>
  );
}
