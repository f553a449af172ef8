import { z } from "zod";
import { Id } from "../fields";

export const GAME_BUNDLE_MAX_BYTES = 10 * 1024 * 1024;
export const GAME_BANNER_SVG_MIME = "image/svg+xml";
export const GAME_THUMB_WIDTH = 1500;
export const GAME_THUMB_HEIGHT = 560;

export const GameThumbnailMime = z.enum([
  "image/png",
  "image/jpeg",
  "image/webp",
  GAME_BANNER_SVG_MIME,
]);
export type GameThumbnailMime = z.infer<typeof GameThumbnailMime>;

export const GameThumbnail = z.object({
  /** Becomes a request path and a file name, so no other shape may pass. */
  hash: z.string().regex(/^[0-9a-f]{64}$/, "must be a sha256 hex digest"),
  mime: GameThumbnailMime,
  width: z.int().min(1),
  height: z.int().min(1),
});
export type GameThumbnail = z.infer<typeof GameThumbnail>;

export const GameCatalogEntry = z.object({
  id: Id,
  title: Id,
  version: Id,
  size_bytes: z.int().min(0),
  content_hash: Id,
  description: z.string().nullable(),
  // Art that this build can't use costs the game its art, never its place in the catalog.
  thumbnail: GameThumbnail.nullable().catch(null),
});
export type GameCatalogEntry = z.infer<typeof GameCatalogEntry>;

export const GameCatalogResponse = z.object({ games: z.array(GameCatalogEntry) });
export type GameCatalogResponse = z.infer<typeof GameCatalogResponse>;

export const GameCapabilities = z.object({
  telemetryProfile: Id,
  providesScore: z.boolean().default(false),
  emitsLive: z.boolean().default(false),
  requestsFullscreen: z.boolean().default(false),
});
export type GameCapabilities = z.infer<typeof GameCapabilities>;
