/**
 * Words an empty board, without a language when the name is missing.
 */
export const noScoresIn = (languageName: string | null): string =>
  languageName ? `No scores yet in ${languageName}. Be the first.` : "No scores yet. Be the first.";
