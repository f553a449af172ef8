/**
 * Runs in the isolated world of every window's page, from this function's source text. Reports
 * what only the page can tell of its window, and what would otherwise open a window of its own.
 */
export function watchWindow(toMain: (text: string) => void, openEvent: string) {
  let reported: boolean | undefined;
  const report = (focused: boolean) => {
    reported = focused;
    toMain(JSON.stringify({ kind: "state", focused }));
  };
  // A frame that takes the focus blurs the window first: ask when the change is complete.
  const reportLater = () => void setTimeout(() => report(document.hasFocus()));
  addEventListener("focus", () => report(true));
  for (const type of ["blur", "resize"]) addEventListener(type, reportLater);
  document.addEventListener("visibilitychange", reportLater);
  reportLater();
  // A window that gets the focus back just after another has opened is told by no event.
  setInterval(() => document.hasFocus() === reported || reportLater(), 1_000);

  let title: string | undefined;
  const reportTitle = () => {
    if (document.title === title) return;
    title = document.title;
    toMain(JSON.stringify({ kind: "title", title }));
  };
  document.addEventListener("DOMContentLoaded", () => {
    reportTitle();
    const changes = { childList: true, characterData: true, subtree: true };
    new MutationObserver(reportTitle).observe(document.head, changes);
  });

  const open = (url: string) => toMain(JSON.stringify({ kind: "open", url }));
  addEventListener(openEvent, (event) => open(String((event as CustomEvent).detail)));
  const onClick = (event: MouseEvent) => {
    const link = event
      .composedPath()
      .find((node): node is HTMLAnchorElement => node instanceof HTMLAnchorElement && !!node.href);
    if (!link || link.download || event.defaultPrevented || event.button > 1) return;
    // The browser would ask whether to start another program for it.
    const foreign = !["http:", "https:", "file:", "blob:", "data:"].includes(link.protocol);
    const elsewhere = link.target && !["_self", "_top", "_parent"].includes(link.target);
    const newWindow = event.button === 1 || event.ctrlKey || event.metaKey || event.shiftKey;
    if (!foreign && !elsewhere && !newWindow) return;
    event.preventDefault();
    open(link.href);
  };
  addEventListener("click", onClick);
  addEventListener("auxclick", onClick);

  // Keys with which the browser would open windows or tools of its own, or leave the app's page.
  const isMac = navigator.platform.startsWith("Mac");
  addEventListener("keydown", (event) => {
    const { altKey, ctrlKey, key, metaKey, shiftKey } = event;
    const command = isMac ? metaKey : ctrlKey && !altKey;
    const isBrowsers =
      ["F1", "F3", "F6", "F7", "F10"].includes(key) ||
      (command && "defghjklnopstu".includes(key.toLowerCase())) ||
      (!isMac && altKey && !ctrlKey && ["d", "e", "f", "Home"].includes(key)) ||
      // The task manager, and the dialog to clear what pages have stored.
      (shiftKey && (key === "Escape" || (command && key === "Delete")));
    if (isBrowsers) event.preventDefault();
  });

  addEventListener("keydown", (event) => {
    if (event.key !== "F11") return;
    event.preventDefault();
    if (!event.repeat) toMain(JSON.stringify({ kind: "fullscreen" }));
  });

  // The browser's menu has the same tools; in a text field it is there to paste with.
  addEventListener("contextmenu", (event) => {
    const [target] = event.composedPath();
    if (!(target instanceof Element && target.matches("input, textarea"))) event.preventDefault();
  });
}
