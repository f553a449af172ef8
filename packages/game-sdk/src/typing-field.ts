import { element } from "./element";
import { readKey } from "./keys";

/** The key code of whatever an input method has taken. */
const INPUT_METHOD_KEY = 229;

/**
 * Takes the keyboard for a round: characters, "Backspace" and "Enter". Keys come by keydown; what
 * only the system can make of them, such as a sign typed with a dead key, is read from the field,
 * which stays empty.
 */
export function createTypingField(take: (key: string) => void) {
  const field = element("input", "typing-field");
  field.ariaLabel = "Typing input";
  field.autocomplete = "off";
  field.autocapitalize = "off";
  field.spellcheck = false;
  let followsDeadKey = false;

  function takeText(text: string) {
    field.value = "";
    for (const character of text.normalize()) take(character);
  }
  field.addEventListener("compositionend", ({ data }) => takeText(data));
  field.addEventListener("input", (event) => {
    const { isComposing, inputType, data } = event as InputEvent;
    // Emptying the field during a composition would break it off.
    if (!isComposing) takeText((inputType === "insertText" && data) || "");
  });

  // Without the focus, a dead key makes nothing: a click on the game must not take it.
  addEventListener("mousedown", (event) => {
    if (document.activeElement === field) event.preventDefault();
  });

  return {
    element: field,
    press(event: KeyboardEvent) {
      if (event.isComposing || event.keyCode === INPUT_METHOD_KEY) return;
      if (event.key === "Dead") followsDeadKey = true;
      else if (followsDeadKey && event.key.length === 1) {
        // Its event names this key alone, not what the two make together.
        followsDeadKey = false;
        return;
      }
      const key = readKey(event);
      if (key || event.repeat) event.preventDefault();
      if (key) take(key);
    },
  };
}
