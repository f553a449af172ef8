import { useMemo } from "react";
import { useTyping } from "../store/typing-store-context";
import { customTextReport } from "../texts/custom-text";

/** Whether a run can start as configured: a custom run needs a text that can be typed. */
export function useCanStart(): boolean {
  const isLoading = useTyping((state) => state.phase === "loading");
  const customText = useTyping(({ config }) =>
    config.mode === "custom" ? config.customText : undefined,
  );
  const isTypeable = useMemo(
    () =>
      customText === undefined ||
      (customText.trim() !== "" && customTextReport(customText).violations.length === 0),
    [customText],
  );
  return isTypeable && !isLoading;
}
