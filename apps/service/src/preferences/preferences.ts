import { userPreference } from "@quillfield/db";
import {
  PREFERENCE_DEFAULTS,
  type PreferenceKey,
  PreferencesPatch,
  type PreferencesResult,
  preferenceSchemas,
} from "@quillfield/validators/preferences";
import { eq } from "drizzle-orm";
import type { Feature, FeatureContext } from "../feature";
import { done, readJson, route } from "../http/route";

export function createPreferences({ database, hub, now }: FeatureContext): Feature {
  function read(userId: string): PreferencesResult {
    const values: Record<string, unknown> = { ...PREFERENCE_DEFAULTS };
    const rows = database
      .select()
      .from(userPreference)
      .where(eq(userPreference.userId, userId))
      .all();
    for (const { key, value } of rows) {
      const stored = preferenceSchemas[key as PreferenceKey]?.safeParse(JSON.parse(value));
      if (stored?.success) values[key] = stored.data;
    }
    return values as PreferencesResult;
  }

  function write(userId: string, patch: PreferencesPatch) {
    const updatedAt = Math.floor(now() / 1000);
    database.transaction((transaction) => {
      for (const [key, value] of Object.entries(patch)) {
        const row = { value: JSON.stringify(value), updatedAt };
        transaction
          .insert(userPreference)
          .values({ userId, key, ...row })
          .onConflictDoUpdate({ target: [userPreference.userId, userPreference.key], set: row })
          .run();
      }
    });
  }

  return {
    routes: [
      route("GET", "/api/me/preferences", ({ identity }) => Response.json(read(identity.userId))),
      route("PATCH", "/api/me/preferences", ({ identity, body }) => {
        const patch = readJson(body, PreferencesPatch);
        write(identity.userId, patch);
        hub.send(identity.userId, { type: "preferences", data: patch });
        return done();
      }),
    ],
    sockets: [{ path: "/api/me/preferences/ws", connect: hub.join }],
  };
}
