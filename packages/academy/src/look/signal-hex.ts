import { signal } from "@quillfield/design-system/data-colors";

const { green: _green, slateDark: _slateDark, ...accents } = signal;

/** The colours that a slide may name as its accent. */
export const SIGNAL_HEX: Readonly<Record<keyof typeof accents, string>> = accents;

const hexByName: ReadonlyMap<string, string> = new Map(Object.entries(SIGNAL_HEX));

export const signalHex = (accent: string): string | undefined => hexByName.get(accent);
