import { RELAY_HOST } from "@quillfield/validators/game-messages";
import type { CustomScheme } from "electron";
import { protocol } from "electron";
import { bodyOf, inSlices } from "../core/in-slices";
import { type BundleEntries, canonicalEntryName } from "./game-bundle";
import { answerWithRelay } from "./game-relay";

/** Each game is served under a host of its own, its id. The app registers the scheme at its start. */
export const GAME_SCHEME: CustomScheme = {
  scheme: "qf-game",
  privileges: { standard: true, secure: true, supportFetchAPI: true },
};

/** A game runs its own scripts and shows its own files. It reaches no network and no other page. */
const GAME_CSP =
  "default-src 'self' qf-game:; script-src 'self'; style-src 'self' 'unsafe-inline'; img-src 'self' data:; connect-src 'none'; frame-src 'none'; child-src 'none'; base-uri 'none'; form-action 'none'";

const CONTENT_TYPES: ReadonlyMap<string, string> = new Map([
  ["html", "text/html; charset=utf-8"],
  ["htm", "text/html; charset=utf-8"],
  ["js", "text/javascript; charset=utf-8"],
  ["mjs", "text/javascript; charset=utf-8"],
  ["css", "text/css; charset=utf-8"],
  ["json", "application/json; charset=utf-8"],
  ["map", "application/json; charset=utf-8"],
  ["txt", "text/plain; charset=utf-8"],
  ["svg", "image/svg+xml"],
  ["png", "image/png"],
  ["jpg", "image/jpeg"],
  ["jpeg", "image/jpeg"],
  ["gif", "image/gif"],
  ["webp", "image/webp"],
  ["avif", "image/avif"],
  ["ico", "image/x-icon"],
  ["wasm", "application/wasm"],
  ["woff2", "font/woff2"],
  ["woff", "font/woff"],
  ["ttf", "font/ttf"],
  ["otf", "font/otf"],
  ["mp3", "audio/mpeg"],
  ["ogg", "audio/ogg"],
  ["wav", "audio/wav"],
  ["m4a", "audio/mp4"],
  ["webm", "video/webm"],
  ["mp4", "video/mp4"],
]);

/** Whatever has no known ending is served as bytes that no page runs. */
export function contentTypeFor(name: string): string {
  const [, extension = ""] = /[^/]\.([^./]*)$/.exec(name) ?? [];
  return CONTENT_TYPES.get(extension.toLowerCase()) ?? "application/octet-stream";
}

/** The name of the file that a request asks for; null for a path that no bundle can have. */
export function normalizeRequestPath(pathname: string): string | null {
  let path: string;
  try {
    // Once: "%252e" names a file, not a folder above.
    path = decodeURIComponent(pathname);
  } catch {
    return null;
  }
  return path === "" || path === "/" ? "index.html" : canonicalEntryName(path);
}

/** Answers the games' pages and their files from the bundles that `resolveBundle` has. */
export function attachGameProtocol(
  resolveBundle: (gameId: string) => Promise<BundleEntries | null>,
): void {
  const refuse = (status: number, reason: string) => new Response(reason, { status });

  protocol.handle(GAME_SCHEME.scheme, async (request) => {
    try {
      const { host, pathname } = new URL(request.url);
      if (host === RELAY_HOST) return answerWithRelay();
      const bundle = await resolveBundle(host);
      if (!bundle) return refuse(404, "not installed");
      const name = normalizeRequestPath(pathname);
      if (name === null) return refuse(403, "forbidden");
      const bytes = bundle.get(name);
      if (!bytes) return refuse(404, "not found");
      return new Response(bodyOf(inSlices(bytes)), {
        headers: {
          "Content-Type": contentTypeFor(name),
          "Content-Security-Policy": GAME_CSP,
          "X-Content-Type-Options": "nosniff",
          "Cache-Control": "no-store",
        },
      });
    } catch {
      return refuse(400, "bad request");
    }
  });
}
