/** The links that an article may have; any other leads nowhere. */
export const helpUrlTransform = (url: string): string =>
  url.startsWith("help:") || /^https:\/\//i.test(url) || /^(?:\.{0,2}\/)(?!\/)/.test(url)
    ? url
    : "";
