/*
 * Keeps the offered languages in the database and lists the active ones to signed-in callers. The
 * seed writes the constant below into the table, and the route reads only the table, so a change
 * to the constant shows once the seed has run.
 */
import { language } from "@quillfield/db";
import type { Language } from "@quillfield/validators/languages";
import { asc, eq, sql } from "drizzle-orm";
import type { Feature, FeatureContext } from "../feature";
import { route } from "../http/route";

/**
 * The order here is the order of the list: "en" gets 0 and "pt" gets 5.
 */
const LANGUAGES = {
  en: "English",
  de: "Deutsch",
  es: "Español",
  fr: "Français",
  it: "Italiano",
  pt: "Português",
};
export type ServedLanguage = keyof typeof LANGUAGES;

export function createLanguages({ database }: FeatureContext): Feature {
  return {
    routes: [
      route("GET", "/api/languages", () => {
        const languages: Language[] = database
          .select({
            id: language.id,
            code: language.code,
            name: language.name,
            active: language.active,
            sortOrder: language.sortOrder,
          })
          .from(language)
          .where(eq(language.active, true))
          .orderBy(asc(language.sortOrder), asc(language.name))
          .all();
        return Response.json({ languages });
      }),
    ],

    // Can be run again, since a known code is updated in place. A language taken out of the
    // constant keeps its row as it was, still active if it was so.
    seed() {
      const rows = Object.entries(LANGUAGES).map(([code, name], sortOrder) => ({
        id: `language-${code}`,
        code,
        name,
        sortOrder,
      }));
      database
        .insert(language)
        .values(rows)
        // A run may have been typed in a language before it was offered here.
        .onConflictDoUpdate({
          target: language.code,
          set: { name: sql`excluded.name`, sortOrder: sql`excluded.sort_order`, active: true },
        })
        .run();
    },
  };
}
