import type { HelpDocRecord } from "../documents/help-doc";
import { readHelpDocument } from "../documents/read-help-document";

/** A document as the build would make it. */
export const helpDoc = (
  slug: string,
  { title = slug, summary = "About it.", sections = "Words.", more = "" } = {},
): HelpDocRecord =>
  readHelpDocument(
    slug,
    `---
slug: ${slug}
title: ${title}
summary: ${summary}
category: practice
version: "1.0"
updatedAt: 2026-09-21
minAppVersion: 0.1.0
${more}
---

# ${title}

${sections}
`,
  );
