/**
 * Holds the texts for code mode, grouped by language, from which the text provider picks one at
 * random. Each snippet is written line by line, and the spaces inside the quotes are part of what
 * gets typed.
 */
export type CodeLanguage = "typescript" | "python" | "go";

/**
 * Puts breaks between lines only, so a snippet doesn't end in one.
 */
const lines = (...code: string[]): string => code.join("\n");

/**
 * The `Record` type demands an entry for each language. No list may be empty, or `pickRandom`
 * throws.
 */
export const CODE_SNIPPETS: Readonly<Record<CodeLanguage, readonly string[]>> = {
  typescript: [
    lines(
      "function clamp(value: number, top: number) {",
      "  if (value < 0) return 0;",
      "  return value > top ? top : value;",
      "}",
    ),
    lines(
      "const counts = new Map<string, number>();",
      "for (const word of words) {",
      "  const seen = counts.get(word) ?? 0;",
      "  counts.set(word, seen + 1);",
      "}",
    ),
  ],
  python: [
    lines(
      "def average(values):",
      "    if not values:",
      "        return 0",
      "    return sum(values) / len(values)",
    ),
    lines(
      'with open("notes.txt") as notes:',
      "    for line in notes:",
      "        if line.strip():",
      "            print(line.rstrip())",
    ),
  ],
  go: [
    lines(
      "func reverse(word string) string {",
      '    out := ""',
      "    for _, letter := range word {",
      "        out = string(letter) + out",
      "    }",
      "    return out",
      "}",
    ),
    lines(
      "func greet(names []string) {",
      "    for _, name := range names {",
      '        fmt.Println("Hello,", name)',
      "    }",
      "}",
    ),
  ],
};
