/** Opens an ad's address in the system's browser; anything but https opens nothing. */
export function openCta(url: string): void {
  // The window's guard hands the address to the browser and opens nothing itself.
  if (/^https:\/\//i.test(url)) window.open(url, "_blank", "noopener");
}
