/*
 * Renders a help document's Markdown body with the app's own components, skipping raw HTML.
 */
import { useMemo } from "react";
import Markdown from "react-markdown";
import remarkGfm from "remark-gfm";
import type { HelpDocRecord } from "../documents/help-doc";
import { helpUrlTransform } from "./help-url-transform";
import { type ArticleHandlers, markdownComponents } from "./markdown-components";

interface HelpDocArticleProps extends ArticleHandlers {
  doc: HelpDocRecord;
  /** For a screen that shows the title itself. */
  omitTitle?: boolean;
}

export function HelpDocArticle({ doc, onOpenDoc, onCopy, omitTitle = false }: HelpDocArticleProps) {
  // The map holds component functions. New ones on each render would be new types to React, which
  // would remount the article and lose focus and a link's copied state, so callers should pass
  // stable handlers.
  const components = useMemo(
    () => markdownComponents({ onOpenDoc, onCopy }, { omitTitle }),
    [onOpenDoc, onCopy, omitTitle],
  );
  return (
    <article data-help-doc={`${doc.slug}@${doc.version}`}>
      <Markdown
        remarkPlugins={[remarkGfm]}
        skipHtml
        urlTransform={helpUrlTransform}
        components={components}
      >
        {doc.body}
      </Markdown>
    </article>
  );
}
