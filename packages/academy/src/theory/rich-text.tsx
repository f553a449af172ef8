import { cn } from "@quillfield/design-system";
import { createElement, type ReactNode } from "react";
import type { RichText } from "./book-types";

const TAG = /<(\/?)(strong|b|em|i|span|br)(?:\s+class="([^"]*)")?(?:\s+style="([^"]*)")?\s*\/?>/gi;
const SWATCH = /^background:(#[0-9a-fA-F]{6})$/;

const ENTITIES: Readonly<Record<string, string>> = {
  "&nbsp;": "\u00A0",
  "&amp;": "&",
  "&lt;": "<",
  "&gt;": ">",
  "&quot;": '"',
};

const decodeEntities = (text: string): string =>
  text.replace(/&[a-z]+;/g, (entity) => ENTITIES[entity] ?? entity);

type Mark = "strong" | "em" | "keycap" | "hex" | "mono";

const TAG_MARKS: Readonly<Record<string, Mark>> = {
  strong: "strong",
  b: "strong",
  em: "em",
  i: "em",
};
const CLASS_MARKS = new Map<string | undefined, Mark>([
  ["k", "keycap"],
  ["hex", "hex"],
  ["mono", "mono"],
]);

/**
 * Reads the book's markup. Only the tags above become elements, whatever the string holds; all
 * else is shown as text. Marks don't add up: the innermost one applies.
 */
export function renderRich(html: string): ReactNode[] {
  const nodes: ReactNode[] = [];
  const open: { name: string; mark: Mark | undefined }[] = [];

  const emit = (raw: string) => {
    if (!raw) return;
    const mark = open.findLast((tag) => tag.mark)?.mark;
    nodes.push(marked(decodeEntities(raw), mark, nodes.length));
  };

  let cursor = 0;
  for (const tag of html.matchAll(TAG)) {
    const [source, slash, tagName = "", className, style] = tag;
    const name = tagName.toLowerCase();
    emit(html.slice(cursor, tag.index));
    cursor = tag.index + source.length;

    if (name === "br") {
      if (!slash) nodes.push(<br key={nodes.length} />);
    } else if (slash) {
      const at = open.findLastIndex((opened) => opened.name === name);
      if (at >= 0) open.splice(at, 1);
    } else if (name === "span" && className === "swatch") {
      const color = style?.match(SWATCH)?.[1];
      if (color) {
        nodes.push(<Swatch key={nodes.length} color={color} />);
        open.push({ name, mark: undefined });
      } else {
        emit(source);
      }
    } else {
      open.push({ name, mark: TAG_MARKS[name] ?? CLASS_MARKS.get(className) });
    }
  }
  emit(html.slice(cursor));
  return nodes;
}

function marked(text: string, mark: Mark | undefined, key: number): ReactNode {
  switch (mark) {
    case "strong":
      return <strong key={key}>{text}</strong>;
    case "em":
      return <em key={key}>{text}</em>;
    case "keycap":
      return <Keycap key={key}>{text}</Keycap>;
    case "hex":
      return (
        <span key={key} className="font-mono text-[0.78em] text-muted-foreground">
          {text}
        </span>
      );
    case "mono":
      return (
        <span key={key} className="font-mono text-[0.92em] [font-variant-ligatures:none]">
          {text}
        </span>
      );
    default:
      return text;
  }
}

interface RichProps {
  html: RichText;
  as?: "span" | "p" | "div" | "h2" | "h3" | "th" | "td";
  className?: string;
}

export function Rich({ html, as = "span", className }: RichProps) {
  return createElement(as, { className: cn(className) || undefined }, ...renderRich(html));
}

function Keycap({ children }: { children?: ReactNode }) {
  return (
    <kbd className="mx-0.5 inline-block rounded-[5px] border-[1.5px] border-b-[3px] bg-card px-1.5 font-bold font-mono text-[0.82em] text-foreground leading-normal">
      {children}
    </kbd>
  );
}

function Swatch({ color }: { color: string }) {
  return (
    <span
      aria-hidden="true"
      className="relative top-px mr-[7px] inline-block size-[13px] rounded-[3px]"
      style={{ backgroundColor: color }}
    />
  );
}
