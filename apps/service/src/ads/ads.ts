/*
 * Picks the one ad that is live today, serves its images, and seeds the database with the built-in
 * sample. The active route gathers an ad with its placements and assets into one record; an image
 * is then fetched by ad id, variant and hash. Rows live in the database while the bytes lie in a
 * folder under the data folder, and objectKey ties the two together. Seeding writes both sides.
 */
import { existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { ad, adAsset, adPlacement, adSlot } from "@quillfield/db";
import { type ActiveAd, ActiveAdResponse, todayUtc } from "@quillfield/validators/ads";
import { and, desc, eq, gte, lte } from "drizzle-orm";
import type { Feature, FeatureContext } from "../feature";
import { hashOf } from "../hash-of";
import { route } from "../http/route";
import { ServiceError } from "../http/service-error";
import { sampleAd } from "./sample-ad";

export function createAds({ database, dataFolder, now }: FeatureContext): Feature {
  const imageFolder = join(dataFolder, "ad-images");

  function findActive(): ActiveAd | null {
    const day = todayUtc(new Date(now()));
    // Both ends of a slot count, so an ad still runs on its endDay. When several slots cover
    // today, the one that began last wins.
    const live = database
      .select({ ad })
      .from(ad)
      .innerJoin(adSlot, eq(adSlot.adId, ad.id))
      .where(and(eq(ad.status, "scheduled"), lte(adSlot.startDay, day), gte(adSlot.endDay, day)))
      .orderBy(desc(adSlot.startDay))
      .limit(1)
      .get();
    if (!live) return null;
    const { id } = live.ad;
    const assets: Record<string, Record<string, unknown>> = {};
    // Nests the rows by creativeSet, then by variant. Of two rows with the same set and variant,
    // the one read later replaces the other.
    for (const asset of database.select().from(adAsset).where(eq(adAsset.adId, id)).all()) {
      assets[asset.creativeSet] = { ...assets[asset.creativeSet], [asset.variant]: asset };
    }
    const placements = database.select().from(adPlacement).where(eq(adPlacement.adId, id)).all();
    // The record drops what clients have no use for, such as where an image is stored.
    return ActiveAdResponse.parse({ ad: { ...live.ad, placements, assets } }).ad;
  }

  return {
    routes: [
      route("GET", "/api/ads/active", () => Response.json({ ad: findActive() })),

      route("GET", "/api/ads/asset/:adId/:variant/:hash", ({ params }) => {
        // The hash takes part in the lookup, so once an image's row has a new hash, its old URL
        // answers 404. This is what lets the response be cached as immutable for a year: other
        // bytes come under another URL.
        const asset = database
          .select()
          .from(adAsset)
          .where(and(eq(adAsset.adId, params.adId ?? ""), eq(adAsset.hash, params.hash ?? "")))
          .all()
          .find(({ variant }) => variant === params.variant);
        if (!asset) throw new ServiceError(404, "not_found");
        return new Response(readFileSync(join(imageFolder, asset.objectKey)), {
          headers: {
            "content-type": asset.mimeType,
            "cache-control": "private, max-age=31536000, immutable",
          },
        });
      }),
    ],

    seed() {
      const adId = sampleAd.ad.id;
      mkdirSync(imageFolder, { recursive: true });
      // One transaction, so that a failure midway leaves the earlier sample's rows in place. Files
      // written by then are not rolled back.
      database.transaction((transaction) => {
        // Put in anew, so that a later version of the sample replaces an earlier one.
        transaction.delete(ad).where(eq(ad.id, adId)).run();
        transaction.insert(ad).values(sampleAd.ad).run();
        transaction
          .insert(adSlot)
          .values({ id: `${adId}:slot`, adId, ...sampleAd.slot })
          .run();
        for (const row of sampleAd.placements) {
          transaction
            .insert(adPlacement)
            .values({ id: `${adId}:${row.placement}`, adId, ...row })
            .run();
        }
        for (const { bytes, ...image } of sampleAd.images) {
          const hash = hashOf(bytes);
          // A file is named by the hash of its bytes, so a name that is there already stands for
          // the same image and needs no second write.
          if (!existsSync(join(imageFolder, hash))) writeFileSync(join(imageFolder, hash), bytes);
          transaction
            .insert(adAsset)
            .values({
              id: `${adId}:${image.variant}`,
              adId,
              ...image,
              hash,
              objectKey: hash,
              mimeType: "image/webp",
              sizeBytes: bytes.length,
            })
            .run();
        }
      });
    },
  };
}
