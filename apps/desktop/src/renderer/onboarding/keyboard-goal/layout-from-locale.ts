import type { KeyboardLayout } from "@quillfield/engine";

/** The layout that a system in this language most likely has. */
export function layoutFromLocale(locale = ""): KeyboardLayout {
  const [language, region = ""] = locale.toLowerCase().split(/[-_]/);
  if (region === "be") return "azerty";
  // In Canada and Switzerland French is typed on other keyboards.
  return language === "fr" && region !== "ca" && region !== "ch" ? "azerty" : "qwerty";
}
