import { getApi } from "@quillfield/app-state";
import { docsForPlatform } from "./find-docs";
import type { HelpPlatform } from "./help-doc";
import { HELP_DOCS } from "./help-docs";

/** The system that the documents are chosen for, by the shell's name for it. */
export function helpPlatform(os = getApi()?.platform?.os): HelpPlatform {
  if (os === "win32") return "windows";
  return os === "linux" ? "linux" : "mac";
}

/** What the lists and the search offer on this computer. */
export const PLATFORM_DOCS = docsForPlatform(HELP_DOCS, helpPlatform());
