import type { LibraryTextSummary } from "@quillfield/validators/library";

/** A text of the catalog, named by its id unless told otherwise. */
export const libraryText = (
  id: string,
  fields: Partial<LibraryTextSummary> = {},
): LibraryTextSummary => ({
  id,
  name: id,
  level: "easy",
  category: "letters",
  languages: ["en"],
  words: { en: 40 },
  ...fields,
});
