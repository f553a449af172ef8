/*
 * Turns a Markdown file with YAML front matter into a help document's record. The front matter,
 * slug and title line are checked first, then readBody derives the search text, headings and word
 * count.
 */
import { HelpDocMeta } from "@quillfield/validators/help";
import { parse } from "yaml";
import type { HelpDocRecord } from "./help-doc";
import { slugifyHeading } from "./slugify-heading";

/** Reads a document's file while the app is built. Throws where the file breaks a rule. */
export function readHelpDocument(name: string, source: string): HelpDocRecord {
  const [, frontMatter, body] = /^---\n(.*?)\n---\n+(.*)$/s.exec(source) ?? [];
  if (frontMatter === undefined || body === undefined) throw new Error("It has no front matter");
  const meta = HelpDocMeta.parse(parse(frontMatter));
  if (meta.slug !== name) throw new Error(`Its slug is "${meta.slug}"`);
  if (!body.startsWith(`# ${meta.title}\n\n`)) throw new Error("It doesn't begin with its title");
  return { ...meta, body, ...readBody(body) };
}

export function readBody(
  body: string,
): Pick<HelpDocRecord, "plainText" | "headings" | "wordCount"> {
  // Fenced code and HTML comments go first, so a "## " line inside them is never taken for a
  // heading.
  const text = body.replace(/^```.*?^```$/gms, "").replace(/<!--.*?-->/gs, "");
  // Underscores go only where no word character touches them from outside: "_Two words_" loses
  // them and "my_own_name" keeps them.
  const plainText = text
    .replace(/^#+\s+/gm, "")
    .replace(/\[([^\]]*)\]\([^)]*\)/g, "$1")
    .replaceAll("**", "")
    .replace(/(?<!\w)_([^_]+)_(?!\w)/g, "$1")
    .replaceAll("`", "")
    .replaceAll("|", " ")
    .replace(/\s+/g, " ")
    .trim();
  const headings = [...text.matchAll(/^## (.+)$/gm)].map(([, heading = ""]) => ({
    depth: 2,
    text: heading,
    id: slugifyHeading(heading),
  }));
  return { plainText, headings, wordCount: plainText.split(" ").length };
}
