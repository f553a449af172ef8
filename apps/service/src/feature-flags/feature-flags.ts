import { featureFlag } from "@quillfield/db";
import { resolveFlags } from "@quillfield/feature-flags";
import type { Feature, FeatureContext } from "../feature";
import { route } from "../http/route";

export function createFeatureFlags({ database }: FeatureContext): Feature {
  return {
    routes: [
      route("GET", "/api/feature-flags", () => {
        const rows = database.select().from(featureFlag).all();
        const flags = resolveFlags(
          rows.map(({ key, overrideValue }) => ({
            key,
            override: overrideValue === null ? undefined : JSON.parse(overrideValue),
          })),
        );
        return Response.json({ flags });
      }),
    ],
  };
}
