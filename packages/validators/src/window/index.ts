/*
 * Checks a fullscreen flag, as a request and as a report, and text meant for the clipboard.
 */
import { z } from "zod";

export const SetFullscreenInput = z.object({ fullscreen: z.boolean() });
export type SetFullscreenInput = z.infer<typeof SetFullscreenInput>;

export const FullscreenChangedPayload = z.object({ fullscreen: z.boolean() });
export type FullscreenChangedPayload = z.infer<typeof FullscreenChangedPayload>;

/**
 * Empty text passes; a tab or line break doesn't. The 512 are UTF-16 units, so most emoji count as
 * two or more.
 */
export const ClipboardWriteInput = z.object({
  text: z
    .string()
    .max(512)
    // biome-ignore lint/suspicious/noControlCharactersInRegex: these are what must not pass
    .regex(/^[^\u0000-\u001f\u007f]*$/),
});
export type ClipboardWriteInput = z.infer<typeof ClipboardWriteInput>;
