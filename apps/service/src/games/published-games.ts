/*
 * Builds the list of published games once, when the module is loaded. Each source has its manifest
 * parsed and its bundle and cover turned into bytes, from which the catalogue entry takes its size
 * and hashes. If a parse throws, the module doesn't load at all.
 */
import {
  GAME_BANNER_SVG_MIME,
  GAME_THUMB_HEIGHT,
  GAME_THUMB_WIDTH,
  type GameCatalogEntry,
  GameManifest,
} from "@quillfield/validators/games";
import { hashOf } from "../hash-of";
import ghostHuntCover from "./ghost-hunt/cover.svg?raw";
import ghostHuntManifest from "./ghost-hunt/manifest.json";
import ghostHuntBundle from "./ghost-hunt/manifest.json?bundle";
import postmarkCover from "./postmark/cover.svg?raw";
import postmarkManifest from "./postmark/manifest.json";
import postmarkBundle from "./postmark/manifest.json?bundle";
import slingshotCover from "./slingshot/cover.svg?raw";
import slingshotManifest from "./slingshot/manifest.json";
import slingshotBundle from "./slingshot/manifest.json?bundle";

interface Source {
  /**
   * Imported JSON counts as unchecked until `GameManifest.parse` has read it.
   */
  manifest: unknown;
  bundle: string;
  cover: string;
  description: string;
}

/**
 * The published list keeps this order.
 */
const SOURCES: Source[] = [
  {
    manifest: ghostHuntManifest,
    bundle: ghostHuntBundle,
    cover: ghostHuntCover,
    description: "Every ghost is a way to mistype. Light candles around it, word by word.",
  },
  {
    manifest: slingshotManifest,
    bundle: slingshotBundle,
    cover: slingshotCover,
    description: "Each phrase is a sprint: the faster you type, the farther you fly.",
  },
  {
    manifest: postmarkManifest,
    bundle: postmarkBundle,
    cover: postmarkCover,
    description:
      "Type the figures, signs and capitals on each parcel before the belt carries it off.",
  },
];

export interface PublishedGame {
  entry: GameCatalogEntry;
  sdkVersion: number;
  bundle: Buffer;
  cover: Buffer;
}

export const PUBLISHED_GAMES: readonly PublishedGame[] = SOURCES.map((source) => {
  const { id, title, version, sdkVersion } = GameManifest.parse(source.manifest);
  // The bundle arrives as a data URL, and what follows the first comma is base64: "QUJD" becomes 3
  // bytes. Without a comma `indexOf` gives -1, and the whole string is decoded.
  const bundle = Buffer.from(source.bundle.slice(source.bundle.indexOf(",") + 1), "base64");
  const cover = Buffer.from(source.cover);
  // Size and hashes come from the same buffers that are handed out below, so they describe the
  // decoded bytes, not the text.
  return {
    entry: {
      id,
      title,
      version,
      size_bytes: bundle.length,
      content_hash: hashOf(bundle),
      description: source.description,
      thumbnail: {
        hash: hashOf(cover),
        mime: GAME_BANNER_SVG_MIME,
        width: GAME_THUMB_WIDTH,
        height: GAME_THUMB_HEIGHT,
      },
    },
    sdkVersion,
    bundle,
    cover,
  };
});
