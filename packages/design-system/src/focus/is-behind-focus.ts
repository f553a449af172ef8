const OPEN_DIALOG = "[aria-modal=true], [data-slot=dialog-content][data-open]";

/** Whether the focus is in a dialog that lies over this part of the page, and has to stay there. */
export function isBehindFocus(part: Node): boolean {
  const dialog = document.activeElement?.closest(OPEN_DIALOG);
  return dialog != null && !dialog.contains(part);
}
