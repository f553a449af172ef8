import type { AppPages } from "../app-pages";

/** The schemes that a frame may show besides the app's own pages. */
const FRAME_PROTOCOLS = new Set(["qf-game:"]);

export function createNavigationRules(pages: AppPages) {
  const isAllowedInternalNavigation = (url: string) => pages.owns(url);
  return {
    isAllowedInternalNavigation,
    isAllowedFrameNavigation: (url: string) =>
      isAllowedInternalNavigation(url) || FRAME_PROTOCOLS.has(URL.parse(url)?.protocol ?? ""),
  };
}
