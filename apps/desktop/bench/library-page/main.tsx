/*
 * Shows the library's screen with 5,000 made-up texts, served by a small `window.api` that has to
 * be in place before the screen is mounted.
 */
import { LibraryScreen } from "@quillfield/library-ui";
import type { LibraryTextSummary } from "@quillfield/validators/library";
import { mountScreen } from "../mount-screen";

// The library's screen with 5,000 texts, as the app would show it but without a main process.
const NAMES = ["A letter home", "The tide table", "Über die Brücke", "How to fold a map"];
const LEVELS = ["easy", "medium", "hard", "super_hard", "numbers"] as const;
const texts = Array.from({ length: 5000 }, (_, index): LibraryTextSummary => {
  // 7919 and 5000 share no factor, so each number from 0 to 4999 comes once, but out of order: 0,
  // 2919, 838.
  const number = (index * 7919) % 5000;
  return {
    id: `text-${index}`,
    name: `${NAMES[number % 4]} ${number}`,
    level: LEVELS[number % 5] ?? "easy",
    category: `shelf-${number % 12}`,
    categoryName: `Shelf ${number % 12}`,
    languages: ["en", "de", "fr"],
    words: { en: number, de: number, fr: number },
  };
});
Object.assign(window, {
  api: { library: { list: async () => texts, recent: async () => [] } },
});

mountScreen(<LibraryScreen />);
