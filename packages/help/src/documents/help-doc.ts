import type { HelpDocMeta } from "@quillfield/validators/help";

export interface HelpHeading {
  depth: number;
  text: string;
  /** The anchor that the rendered heading carries. */
  id: string;
}

/** A document as the app has it: its front matter, its Markdown, and what the build read from that. */
export interface HelpDocRecord extends HelpDocMeta {
  body: string;
  /** What a search looks at. */
  plainText: string;
  /** The sections, without the title. */
  headings: readonly HelpHeading[];
  wordCount: number;
}

export type HelpPlatform = NonNullable<HelpDocMeta["platforms"]>[number];
