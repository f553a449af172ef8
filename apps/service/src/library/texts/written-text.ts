import type { TextLevel } from "@quillfield/validators/library";
import type { ServedLanguage } from "../../languages/languages";

export interface WrittenText {
  /** Links and the lists of recent texts name a text by it, so it has to stay as it is. */
  id: string;
  name: string;
  level: TextLevel;
  /** As written in the code: an empty line is the end of a line, any other break is a space. */
  bodies: Partial<Record<ServedLanguage, string>>;
}
