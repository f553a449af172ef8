/*
 * Labels the help categories and groups documents by them. The grouping walks CATEGORY_ORDER, so a
 * category missing there would drop its documents.
 */
import { CATEGORY_ORDER, type HelpDocMeta } from "@quillfield/validators/help";
import type { HelpDocRecord } from "./help-doc";

export type HelpCategory = HelpDocMeta["category"];

/**
 * The Record type makes a category without a label a type error.
 */
export const CATEGORY_LABEL: Readonly<Record<HelpCategory, string>> = {
  "getting-started": "Getting started",
  overview: "Overview",
  typing: "Typing",
  practice: "Practice",
  community: "Community & challenges",
  settings: "Settings",
  troubleshooting: "Troubleshooting",
};

export const categoryLabel = (category: HelpCategory): string => CATEGORY_LABEL[category];

/** The documents in groups, in the categories' order; none is empty. */
export const helpDocsByCategory = (docs: readonly HelpDocRecord[]) =>
  CATEGORY_ORDER.map((category) => ({
    category,
    docs: docs.filter((doc) => doc.category === category),
  })).filter(({ docs: group }) => group.length > 0);
