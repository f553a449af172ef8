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

  addEventListener("keydown", (event) => {
    if (event.key !== "F11") return;
    event.preventDefault();
    if (!event.repeat) toMain(JSON.stringify({ kind: "fullscreen" }));
  });
}
