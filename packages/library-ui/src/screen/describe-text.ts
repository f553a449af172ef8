/*
 * Builds the one-line caption of a text: level, category, then the language just as it was passed
 * in.
 */
import type { LibraryTextSummary } from "@quillfield/validators/library";
import { categoryLabel } from "../browse/find-texts";
import { LEVEL_LABEL } from "../browse/levels";

export const describeText = (text: LibraryTextSummary, language: string): string =>
  [LEVEL_LABEL[text.level], categoryLabel(text), language].join(" · ");
