const KEY_NAMES: Readonly<Record<string, string>> = {
  " ": "space",
  "\n": "Enter",
  "\t": "Tab",
  "\u00a0": "space",
};

/** What the key of a character is called where the character itself can't be seen or heard. */
export const keyName = (key: string): string => KEY_NAMES[key] ?? key;
