import { isBoundary } from "@quillfield/engine";

/** A word with the space or line break that ends it; the last one has none. */
export interface WordSegment {
  chars: readonly { index: number; char: string }[];
  boundaryIndex: number | null;
}

export function segmentWords(text: string): WordSegment[] {
  const segments: WordSegment[] = [];
  let chars: { index: number; char: string }[] = [];
  for (let index = 0; index < text.length; index += 1) {
    const char = text.charAt(index);
    if (isBoundary(char)) {
      segments.push({ chars, boundaryIndex: index });
      chars = [];
    } else {
      chars.push({ index, char });
    }
  }
  segments.push({ chars, boundaryIndex: null });
  return segments;
}
