/*
 * Works out which tagged control a click belongs to. It climbs from the target to the nearest tag
 * and to the nearest interactive element, and compares the two. Only then does it check the id and
 * the disabled state, and read the kind and value from the tagged element. The first check that
 * fails ends the search: no outer tag is tried instead.
 */
import { type AnalyticsControl, isKnownControl } from "./analytics-control";
import { SelectControl, type SelectProperties, selectProperties } from "./select-control";

const INTERACTIVE = [
  "a[href]",
  "button",
  "input",
  "select",
  "textarea",
  "label",
  "summary",
  "[contenteditable]:not([contenteditable='false'])",
  ...[
    "button",
    "checkbox",
    "combobox",
    "link",
    "menuitem",
    "option",
    "radio",
    "slider",
    "switch",
    "tab",
    "textbox",
  ].map((role) => `[role='${role}']`),
].join(",");

const CONTROL_OF_ROLE: Readonly<Record<string, SelectControl>> = {
  button: SelectControl.Button,
  switch: SelectControl.Toggle,
  tab: SelectControl.Tab,
  checkbox: SelectControl.Checkbox,
  radio: SelectControl.Radio,
  option: SelectControl.Option,
  menuitem: SelectControl.MenuItem,
  slider: SelectControl.Slider,
};

/** The control that a click on this target uses, or null when the click is nobody's to report. */
export function readClickedControl(
  target: EventTarget | null,
): { id: AnalyticsControl; properties: SelectProperties } | null {
  if (!(target instanceof Element)) return null;
  const tagged = target.closest("[data-analytics]");
  if (!tagged) return null;

  // An untagged button inside a tagged card does something of its own, so its click isn't credited
  // to the card. A tagged element inside an untagged button still counts.
  const interactive = target.closest(INTERACTIVE);
  if (interactive && interactive !== tagged && tagged.contains(interactive)) return null;

  const id = tagged.getAttribute("data-analytics");
  if (!isKnownControl(id)) return null;
  // `:disabled` covers native form controls; other elements can only say so through
  // `aria-disabled`.
  if (tagged.matches(":disabled") || tagged.getAttribute("aria-disabled") === "true") return null;

  const role = tagged.getAttribute("role") ?? "";
  // The own-property check keeps a role such as "constructor" from finding an inherited member.
  // Roles outside the table count as buttons.
  const control = Object.hasOwn(CONTROL_OF_ROLE, role) ? CONTROL_OF_ROLE[role] : undefined;
  return {
    id,
    properties: selectProperties(
      control ?? SelectControl.Button,
      tagged.getAttribute("data-analytics-value") ?? undefined,
    ),
  };
}
