import { fileURLToPath } from "node:url";

/** The pages that are the app's own: the packaged page, or the development server's. */
export interface AppPages {
  /** Where a window loads the page from, with an optional hash. */
  url(hash?: string): string;
  owns(url: string): boolean;
}

export function createAppPages(options: { packagedPage: URL; devServer?: string }): AppPages {
  const { packagedPage, devServer } = options;
  const packagedPath = toPath(packagedPage);

  return {
    url(hash) {
      const url = new URL(devServer ?? packagedPage);
      if (hash) url.hash = hash;
      return url.href;
    },
    owns(text) {
      const url = URL.parse(text);
      if (!url) return false;
      if (devServer && url.origin === new URL(devServer).origin) return true;
      // Any other local file is a stranger: one dropped on the window must not get the bridge.
      return url.protocol === "file:" && filePath(url) === packagedPath;
    },
  };
}

/** The browser writes a drive's letter as a capital, however the app was started. */
const toPath = (url: URL) => fileURLToPath(url).replace(/^[a-z]:/, (drive) => drive.toUpperCase());

function filePath(url: URL): string | null {
  try {
    return toPath(url);
  } catch {
    return null;
  }
}
