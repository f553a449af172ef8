import { shell } from "electron";

/** Opens a web address in the system browser; anything else is ignored. Never throws. */
export function openExternalSafely(text: string): void {
  const url = URL.parse(text);
  if (url?.protocol !== "http:" && url?.protocol !== "https:") return;
  shell.openExternal(url.href).catch((error: unknown) => {
    console.error("[main] could not open the system browser", error);
  });
}

/** Opens a page of the system's own settings, which only the app itself may name. Never throws. */
export function openSystemSettings(url: string | null): void {
  // Whoever asked has also been told where to find the page.
  if (url !== null) shell.openExternal(url).catch(() => {});
}
