export const DEFAULT_BOARD_LANGUAGE = "en";

/** The language to show: the current one as long as it is on offer. */
export const resolveBoardLanguage = (
  current: string | null | undefined,
  codes: readonly string[],
): string => codes.find((code) => code === current) ?? codes[0] ?? DEFAULT_BOARD_LANGUAGE;
