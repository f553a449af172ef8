import type { AcademyPassage } from "../book-types";

/** A passage with its counts. Filed runs name it by its id, so its title has to stay as it is. */
export function passage(title: string, lines: string): AcademyPassage {
  const words = lines.trim().split(/\s+/);
  const text = words.join(" ");
  const slug = title
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, "-")
    .replace(/^-|-$/g, "");
  return { id: `pp-${slug}`, title, words: words.length, chars: text.length, text };
}
