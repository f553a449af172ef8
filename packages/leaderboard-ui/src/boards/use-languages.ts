import { createAnswerGuard, getApi, useContextKey } from "@quillfield/app-state";
import type { Language } from "@quillfield/validators/languages";
import { useEffect, useMemo, useState } from "react";

export type BoardLanguage = Pick<Language, "code" | "name">;

const readActive = async (): Promise<BoardLanguage[]> => {
  const languages = await getApi()
    .languages.list()
    .catch(() => []);
  return languages.filter(({ active }) => active);
};

const nameOfCode = (code: string): string => code.toUpperCase();

/** The languages that can be typed in, in the service's order. */
export function useLanguages() {
  const read = useReadLanguages();
  return useMemo(() => {
    const languages = read ?? [];
    const isActive = (code: string) => languages.some((language) => language.code === code);
    return {
      languages,
      isRead: read !== null,
      nameFor: (code: string): string =>
        languages.find((language) => language.code === code)?.name ?? nameOfCode(code),
      /** These languages in the same order, those that aren't active at the end. */
      resolveAll: (codes: readonly string[]): BoardLanguage[] => [
        ...languages.filter(({ code }) => codes.includes(code)),
        ...codes
          .filter((code) => !isActive(code))
          .map((code) => ({ code, name: nameOfCode(code) })),
      ],
    };
  }, [read]);
}

/** Null until the first answer. Read again once the service is back, whose absence changes nothing. */
function useReadLanguages(): readonly BoardLanguage[] | null {
  const contextKey = useContextKey();
  const [read, setRead] = useState<readonly BoardLanguage[] | null>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: without an account the service is away.
  useEffect(() => {
    const answers = createAnswerGuard();
    const isCurrent = answers.expect();
    readActive().then((languages) => {
      if (isCurrent()) setRead((last) => (languages.length > 0 ? languages : (last ?? languages)));
    });
    return answers.drop;
  }, [contextKey]);
  return read;
}
