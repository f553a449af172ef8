/** What kind of control a select names. */
export const SelectControl = {
  Button: "button",
  Toggle: "toggle",
  Tab: "tab",
  Checkbox: "checkbox",
  Radio: "radio",
  Option: "option",
  MenuItem: "menu_item",
  Slider: "slider",
} as const;

/**
 * The union of the values, not of the keys: "menu_item", not "MenuItem".
 */
export type SelectControl = (typeof SelectControl)[keyof typeof SelectControl];

export type SelectValue = string | number | boolean;

export interface SelectProperties {
  control: SelectControl;
  value?: SelectValue;
}

/**
 * Leaves the `value` key out when there is none; false, 0 and an empty text are kept.
 */
export const selectProperties = (control: SelectControl, value?: SelectValue): SelectProperties =>
  value === undefined ? { control } : { control, value };
