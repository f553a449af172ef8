import type { DeepLinkRoute } from "@quillfield/validators/deep-links";

type RouteOf<Kind> = Extract<DeepLinkRoute, { kind: Kind }>;

/** What each kind of link says: `<scheme>://<kind>/<id>?lang=<language>`. */
const READERS: {
  readonly [Kind in DeepLinkRoute["kind"]]: (id: string, language: string | null) => RouteOf<Kind>;
} = {
  throwdown: (throwdownId) => ({ kind: "throwdown", throwdownId }),
  competition: (competitionId, language) => ({ kind: "competition", competitionId, language }),
  roadmap: (roadmapId) => ({ kind: "roadmap", roadmapId: roadmapId || null }),
  drill: (drillId) => ({ kind: "drill", drillId }),
  library: (groupId, language) => ({ kind: "library", groupId, language }),
};

const isKind = (name: string): name is DeepLinkRoute["kind"] => Object.hasOwn(READERS, name);

/** The place that a link of the app's scheme opens; null for anything else. */
export function parseDeepLink(text: string, scheme: string): DeepLinkRoute | null {
  const url = URL.parse(text);
  if (url?.protocol !== `${scheme}:` || isAuthCallback(url) || !isKind(url.hostname)) return null;
  const id = decodeId(url.pathname);
  // Only the roadmap can be meant without naming one.
  if (id === null || (id === "" && url.hostname !== "roadmap")) return null;
  return READERS[url.hostname](id, url.searchParams.get("lang"));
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
