import { useTyping } from "../store/typing-store-context";
import { checkCustomText } from "./check-custom-text";

/** Whether a run can start as configured: a custom run needs a text that can be typed. */
export const useCanStart = (): boolean =>
  useTyping(({ phase, config: { mode, customText, keyboardLayout } }) => {
    if (phase === "loading") return false;
    if (mode !== "custom") return true;
    const isBlank = customText.trim() === "";
    return !isBlank && checkCustomText(customText, keyboardLayout).untypeable.length === 0;
  });
