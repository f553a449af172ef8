import type { DeepLinkRoute } from "@quillfield/validators/deep-links";

/** The place that a link of the app's scheme opens; null for anything else. */
export function parseDeepLink(text: string, scheme: string): DeepLinkRoute | null {
  const url = parseAppLink(text, scheme);
  if (!url || isAuthCallback(url)) return null;
  const id = decodeId(url.pathname);
  if (id === null) return null;
  if (url.hostname === "roadmap") return { kind: "roadmap", roadmapId: id || null };
  if (id === "") return null;

  const language = url.searchParams.get("lang");
  switch (url.hostname) {
    case "throwdown":
      return { kind: "throwdown", throwdownId: id };
    case "competition":
      return { kind: "competition", competitionId: id, language };
    case "drill":
      return { kind: "drill", drillId: id };
    case "library":
      return { kind: "library", groupId: id, language };
    default:
      return null;
  }
}

/** Whether a link brings a sign-in back from the browser: never a route. */
export function isAuthCallbackLink(text: string, scheme: string): boolean {
  const url = parseAppLink(text, scheme);
  return url !== null && isAuthCallback(url);
}

function parseAppLink(text: string, scheme: string): URL | null {
  const url = URL.parse(text);
  return url?.protocol === `${scheme}:` ? url : null;
}

function isAuthCallback(url: URL): boolean {
  return url.hostname === "auth" || url.pathname.startsWith("/auth");
}

function decodeId(path: string): string | null {
  try {
    return decodeURIComponent(path.replace(/^\/+/, ""));
  } catch {
    return null;
  }
}
