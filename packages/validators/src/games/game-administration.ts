/*
 * Defines the manifest that describes a game's bundle and the records for administering published
 * games. The catalog module supplies the thumbnail and the capabilities, whose absent flags parse
 * to false.
 */
import { z } from "zod";
import { Id } from "../fields";
import { GameCapabilities, GameThumbnail } from "./game-catalog";

/**
 * The id's pattern allows no underscore, which keeps a game's id from ever equaling RELAY_HOST.
 * The version's pattern is wider and takes capitals, dots and underscores, so "1.0_B" passes.
 */
export const GameManifest = z.object({
  id: z.string().regex(/^[a-z0-9-]+$/, "id must be lowercase kebab-case"),
  title: Id,
  version: z.string().regex(/^[A-Za-z0-9._-]+$/, "version must be alphanumeric with . _ -"),
  sdkVersion: z.int().min(0),
  entry: Id,
  capabilities: GameCapabilities,
});
export type GameManifest = z.infer<typeof GameManifest>;

// Only the web service's administration uses the rest: nothing in this project does.

export const PlatformRole = z.enum(["quillfieldadmin", "quillfieldstaff"]);
export type PlatformRole = z.infer<typeof PlatformRole>;

/**
 * `sdkVersion` is a string here but a whole number in the manifest, so convert before comparing
 * the two. A row without a thumbnail field parses to null.
 */
export const AdminGameSummary = z.object({
  id: Id,
  title: Id,
  version: Id,
  slug: z.string().nullable(),
  description: z.string().nullable(),
  sdkVersion: z.string(),
  sizeBytes: z.int().min(0),
  contentHash: Id,
  bundleKey: Id,
  thumbnail: GameThumbnail.nullable().default(null),
  updatedAt: z.string(),
  createdAt: z.string(),
});
export type AdminGameSummary = z.infer<typeof AdminGameSummary>;

export const AdminGameListResponse = z.object({ games: z.array(AdminGameSummary) });
export type AdminGameListResponse = z.infer<typeof AdminGameListResponse>;

export const GamePublishBody = z.object({
  id: Id,
  version: Id,
  contentHash: Id,
  bundleKey: Id,
  sizeBytes: z.int().min(0),
});
export type GamePublishBody = z.infer<typeof GamePublishBody>;

export const GameThumbnailBody = z.object({ id: Id, thumbnail: GameThumbnail });
export type GameThumbnailBody = z.infer<typeof GameThumbnailBody>;
