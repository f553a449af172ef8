import type { KeyboardLayout } from "@quillfield/engine";
import { charIndexFor, type FingerId } from "@quillfield/typing-ui";

/** None for what has no key of its own on the layout, the names of control keys among them. */
export function fingerForCharSafe(character: string, layout: KeyboardLayout): FingerId | null {
  const index = charIndexFor(layout);
  return (index.get(character) ?? index.get(character.toLowerCase()))?.finger ?? null;
}
