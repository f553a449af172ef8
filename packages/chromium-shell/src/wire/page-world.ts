import type { createWorldLink } from "./world-link";

/**
 * Runs in the page's own world before its first script, from this function's source text: it uses
 * nothing from outside itself.
 */
export function installPageWorld(
  createLink: typeof createWorldLink,
  linkEvent: string,
  openEvent: string,
  schemes: string[],
) {
  const freeze = <Value>(value: Value): Value => {
    if (typeof value === "object" && value !== null && !ArrayBuffer.isView(value)) {
      Object.values(value).forEach(freeze);
      Object.freeze(value);
    }
    return value;
  };

  const onLink = (event: Event) => {
    const port = (event as MouseEvent).relatedTarget as EventTarget;
    createLink(port, { send: "to-bridge", receive: "to-page" }, (name, value) => {
      Object.defineProperty(globalThis, name, { value: freeze(value), enumerable: true });
    });
  };
  addEventListener(linkEvent, onLink, { once: true });

  globalThis.open = (url) => {
    const target = new URL(url ?? "about:blank", document.baseURI).href;
    dispatchEvent(new CustomEvent(openEvent, { detail: target }));
    return null;
  };

  // The page addresses a frame by the app's own scheme; the browser needs the name it is shown under.
  const shown = (url: string) => {
    const [, scheme = "", host, rest] = /^([a-z][a-z0-9-]*):\/\/([^/?#]+)(.*)$/s.exec(url) ?? [];
    return schemes.includes(scheme) ? `https://${host}.${scheme}.invalid${rest || "/"}` : url;
  };
  const { prototype } = HTMLIFrameElement;
  const source = Object.getOwnPropertyDescriptor(prototype, "src") as PropertyDescriptor;
  Object.defineProperty(prototype, "src", {
    ...source,
    set(url) {
      source.set?.call(this, shown(String(url)));
    },
  });
  const { setAttribute } = Element.prototype;
  prototype.setAttribute = function (name, value) {
    setAttribute.call(this, name, name.toLowerCase() === "src" ? shown(String(value)) : value);
  };
}
