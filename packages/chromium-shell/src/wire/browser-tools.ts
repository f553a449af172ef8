/**
 * Runs in the isolated world of every page and every frame in it, from this function's source text.
 * Keeps the keys and the menu to itself with which the browser would open windows or tools of its
 * own, or leave the app's page.
 */
export function withholdBrowserTools() {
  const isMac = navigator.platform.startsWith("Mac");
  addEventListener("keydown", (event) => {
    const { altKey, ctrlKey, key, metaKey, shiftKey } = event;
    const command = isMac ? metaKey : ctrlKey && !altKey;
    const isBrowsers =
      ["F1", "F3", "F6", "F7", "F10", "F12"].includes(key) ||
      (command && "defghjklnopstu".includes(key.toLowerCase())) ||
      (command && (shiftKey || altKey) && "ci".includes(key.toLowerCase())) ||
      (!isMac && altKey && !ctrlKey && ["d", "e", "f", "Home"].includes(key)) ||
      // The task manager, and the dialog to clear what pages have stored.
      (shiftKey && (key === "Escape" || (command && key === "Delete")));
    if (isBrowsers) event.preventDefault();
  });

  // The browser's menu has the same tools; in a text field it is there to paste with.
  addEventListener("contextmenu", (event) => {
    const [target] = event.composedPath();
    if (!(target instanceof Element && target.matches("input, textarea"))) event.preventDefault();
  });
}
