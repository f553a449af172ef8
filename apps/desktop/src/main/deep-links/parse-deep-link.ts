import type { DeepLinkRoute } from "@quillfield/validators/deep-links";

/** The place that a link of the app's scheme opens; null for anything else. */
export function parseDeepLink(text: string, scheme: string): DeepLinkRoute | null {
  const url = URL.parse(text);
  if (url?.protocol !== `${scheme}:` || isAuthCallback(url)) return null;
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

/** A link that brings a sign-in back from the browser belongs to the sign-in client. */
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
