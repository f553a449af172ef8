import { language } from "@quillfield/db";
import type { Language } from "@quillfield/validators/languages";
import { asc, eq } from "drizzle-orm";
import type { Feature, FeatureContext } from "../feature";
import { route } from "../http/route";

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

    seed() {
      const rows = Object.entries(LANGUAGES).map(([code, name], sortOrder) => ({
        id: `language-${code}`,
        code,
        name,
        sortOrder,
      }));
      database.insert(language).values(rows).onConflictDoNothing().run();
    },
  };
}
