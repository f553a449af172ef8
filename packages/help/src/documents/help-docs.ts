import type { HelpDocRecord } from "./help-doc";

// The build turns each file into its record (`scripts/help-documents.ts`), a draft into null
// where drafts aren't carried.
const records = import.meta.glob<HelpDocRecord | null>("../../documents/*.md", {
  eager: true,
  import: "default",
});

const sortKey = ({ category, slug }: HelpDocRecord) => `${category} ${slug}`;

/** Every document of this app, by category and slug. */
export const HELP_DOCS: readonly HelpDocRecord[] = Object.values(records)
  .filter((record) => record !== null)
  .sort((one, other) => (sortKey(one) < sortKey(other) ? -1 : 1));
