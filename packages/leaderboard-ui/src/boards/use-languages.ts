import { getApi, useLoaded } from "@quillfield/app-state";
import type { Language } from "@quillfield/validators/languages";
import { useMemo } from "react";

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
  const loaded = useLoaded(readActive, undefined);
  return useMemo(() => {
    const languages = loaded.status === "ready" ? loaded.value : [];
    const isActive = (code: string) => languages.some((language) => language.code === code);
    return {
      languages,
      isRead: loaded.status !== "loading",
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
  }, [loaded]);
}
