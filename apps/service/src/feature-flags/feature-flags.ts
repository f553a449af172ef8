/*
 * Tells the app which features are switched on, from the overrides in the database. The route
 * reads the table anew for each request, so a changed row counts at once.
 */
import { featureFlag } from "@quillfield/db";
import { type FlagKey, resolveFlags } from "@quillfield/feature-flags";
import type { Feature, FeatureContext } from "../feature";
import { route } from "../http/route";

/** Finished, but not yet switched on for everybody. */
const TO_TRY: FlagKey[] = ["isCodeModeAvailable"];

export function createFeatureFlags({ database }: FeatureContext): Feature {
  return {
    routes: [
      route("GET", "/api/feature-flags", () => {
        // Overrides are stored as JSON text. A null column means no override and is passed on as
        // undefined.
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

    seed() {
      const rows = TO_TRY.map((key) => ({ id: `flag-${key}`, key, overrideValue: "true" }));
      // Seeding runs at every start, so a row that is already there must keep its value: a flag
      // that was set to false stays so.
      database.insert(featureFlag).values(rows).onConflictDoNothing().run();
    },
  };
}
