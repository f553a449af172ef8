import {
  FOCUS_RING,
  Table,
  TableBody,
  TableCell,
  TableHead,
  TableHeader,
  TableRow,
} from "@quillfield/design-system";
import type { ReactNode } from "react";
import type { Components, ExtraProps } from "react-markdown";
import { slugifyHeading } from "../documents/slugify-heading";
import { Callout, calloutVariantOf } from "./callout";
import { CopyableLink } from "./copyable-link";
import { textOf } from "./text-of";

/** The name of a key, such as "Esc" or "⌘K". */
const KEYCAP = /^[⌘⌥⇧⌃A-Za-z0-9+]{1,12}$/;

export interface ArticleHandlers {
  onOpenDoc: (slug: string) => void;
  onCopy: (url: string) => Promise<boolean>;
}

interface ArticleOptions {
  /** For a screen that shows the title itself. */
  omitTitle?: boolean;
}

/** How each part of an article is drawn. Nothing in it leaves the page or opens a browser. */
export function markdownComponents(
  { onOpenDoc, onCopy }: ArticleHandlers,
  { omitTitle = false }: ArticleOptions = {},
): Components {
  // The screen's own title is of the level above.
  const section = ({ children }: { children?: ReactNode }) => (
    <h3
      id={slugifyHeading(textOf(children))}
      tabIndex={-1}
      className="mt-9 mb-3 scroll-mt-6 font-bold font-display text-xl tracking-tight outline-none first:mt-0"
    >
      {children}
    </h3>
  );
  return {
    h1: ({ children }) =>
      omitTitle ? null : (
        <h2 className="mb-5 font-display font-extrabold text-2xl tracking-tight">{children}</h2>
      ),
    h2: section,
    h3: section,
    p: ({ children }) => <p className="mb-4 leading-relaxed">{children}</p>,
    ul: ({ children }) => <ul className="mb-4 list-disc space-y-2 ps-6">{children}</ul>,
    ol: ({ children, start }) => (
      <ol start={start} className="mb-4 list-decimal space-y-2 ps-6 marker:font-medium">
        {children}
      </ol>
    ),
    li: ({ children }) => <li className="ps-1 leading-relaxed">{children}</li>,
    a({ href = "", children }) {
      if (href.startsWith("help:")) {
        return (
          <button
            type="button"
            className={`rounded-sm font-medium text-primary underline underline-offset-4 ${FOCUS_RING}`}
            onClick={() => onOpenDoc(href.slice("help:".length))}
          >
            {children}
          </button>
        );
      }
      return /^https:/i.test(href) ? <CopyableLink url={href} onCopy={onCopy} /> : children;
    },
    // The documents hold no pictures, and the page may load none from elsewhere.
    img: () => null,
    pre: ({ children }) => (
      <pre className="mb-4 overflow-x-auto rounded-lg bg-muted px-4 py-3 font-mono text-sm">
        <code>{textOf(children)}</code>
      </pre>
    ),
    code: ({ children }) =>
      KEYCAP.test(textOf(children)) ? (
        <kbd className="rounded-md border border-b-2 bg-card px-1.5 py-0.5 font-medium text-xs">
          {children}
        </kbd>
      ) : (
        <code className="rounded-md bg-muted px-1.5 py-0.5 font-mono text-sm">{children}</code>
      ),
    blockquote: ({ children }) => (
      <Callout variant={calloutVariantOf(textOf(children))}>{children}</Callout>
    ),
    table: ({ children, node }) => (
      <div className="mb-5 rounded-xl border">
        <Table aria-labelledby={headId(node)}>{children}</Table>
      </div>
    ),
    thead: ({ children, node }) => <TableHeader id={headId(node)}>{children}</TableHeader>,
    tbody: ({ children }) => <TableBody>{children}</TableBody>,
    tr: ({ children }) => <TableRow>{children}</TableRow>,
    th: ({ children }) => <TableHead>{children}</TableHead>,
    td: ({ children }) => <TableCell className="align-top">{children}</TableCell>,
    input: ({ checked }) => <input type="checkbox" checked={checked} disabled readOnly />,
    hr: () => <hr className="my-8" />,
  };
}

/** The same for a table and its head, which begin on one line of the document. */
const headId = (node: ExtraProps["node"]) => `table-${node?.position?.start.line}`;
