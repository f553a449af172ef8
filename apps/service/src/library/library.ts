import { libraryRecent } from "@quillfield/db";
import {
  LibraryOpenedBody,
  type LibraryRecentEntry,
  type LibraryTextDetail,
  type LibraryTextSummary,
} from "@quillfield/validators/library";
import { specialCharacters } from "@quillfield/validators/text";
import { and, desc, eq } from "drizzle-orm";
import { ownerOf } from "../accounts/owner-of";
import type { Feature, FeatureContext } from "../feature";
import { done, readJson, route } from "../http/route";
import { ServiceError } from "../http/service-error";
import { LIBRARY_TEXTS, type LibraryText } from "./texts/library-texts";

/** How many of the texts opened last are told of. */
const RECENT = 8;

const aboutText = ({ id, name, level, category }: LibraryText) => ({
  id,
  name,
  level,
  category: category.id,
  categoryName: category.name,
});

const summaries = LIBRARY_TEXTS.map(
  (text): LibraryTextSummary => ({
    ...aboutText(text),
    languages: text.variants.map(({ language }) => language),
    words: Object.fromEntries(
      text.variants.map(({ language, wordCount }) => [language, wordCount]),
    ),
  }),
);

function findVariant(groupId: string | undefined, language: string | null): LibraryTextDetail {
  const text = LIBRARY_TEXTS.find(({ id }) => id === groupId);
  const variant = text?.variants.find((each) => each.language === language);
  if (!text || !variant) throw new ServiceError(404, "not_found");
  return {
    ...aboutText(text),
    ...variant,
    specialCharacters: specialCharacters(variant.body),
  };
}

export function createLibrary({ database, now }: FeatureContext): Feature {
  return {
    routes: [
      route("GET", "/api/library/texts", () => Response.json({ texts: summaries })),

      route("GET", "/api/library/texts/:groupId", ({ params, url }) =>
        Response.json(findVariant(params.groupId, url.searchParams.get("language"))),
      ),

      route("POST", "/api/library/texts/:groupId/opened", ({ identity, params, body }) => {
        const { id: groupId, language } = findVariant(
          params.groupId,
          readJson(body, LibraryOpenedBody).language,
        );
        const openedAt = now();
        database
          .insert(libraryRecent)
          .values({ ...ownerOf(identity), groupId, language, openedAt })
          .onConflictDoUpdate({
            target: [
              libraryRecent.userId,
              libraryRecent.contextId,
              libraryRecent.groupId,
              libraryRecent.language,
            ],
            set: { openedAt },
          })
          .run();
        return done();
      }),

      route("GET", "/api/library/recent", ({ identity }) => {
        const { userId, contextId } = ownerOf(identity);
        const rows = database
          .select()
          .from(libraryRecent)
          .where(and(eq(libraryRecent.userId, userId), eq(libraryRecent.contextId, contextId)))
          .orderBy(desc(libraryRecent.openedAt))
          .all();
        const recent = rows.flatMap(({ groupId, language, openedAt }): LibraryRecentEntry[] => {
          // A text may have been retired since.
          const text = summaries.find(({ id }) => id === groupId);
          return text?.languages.includes(language) ? [{ text, language, openedAt }] : [];
        });
        return Response.json({ recent: recent.slice(0, RECENT) });
      }),
    ],
  };
}
