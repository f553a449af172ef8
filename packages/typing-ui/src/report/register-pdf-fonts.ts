/*
 * Registers the report's fonts with pdfmake from data inlined in the bundle, so that no font is
 * fetched while a report is laid out.
 */
import CUTIVE_MONO_400 from "@fontsource/cutive-mono/files/cutive-mono-latin-400-normal.woff?inline";
import SOURCE_SANS_3_400 from "@fontsource/source-sans-3/files/source-sans-3-latin-400-normal.woff?inline";
import SOURCE_SANS_3_700 from "@fontsource/source-sans-3/files/source-sans-3-latin-700-normal.woff?inline";
import pdfMake from "pdfmake/build/pdfmake";
import { FONT } from "./report-look";

/**
 * The property names double as the file names that the font table refers to.
 */
const FILES = { SOURCE_SANS_3_400, SOURCE_SANS_3_700, CUTIVE_MONO_400 };
let isRegistered = false;

/** Hands the fonts to the layout library, once a page. */
export function registerPdfFonts(): void {
  if (isRegistered) return;
  pdfMake.addVirtualFileSystem(
    Object.fromEntries(
      Object.entries(FILES).map(([name, url]) => [name, url.slice(url.indexOf(",") + 1)]),
    ),
  );
  pdfMake.addFonts({
    [FONT.sans]: { normal: "SOURCE_SANS_3_400", bold: "SOURCE_SANS_3_700" },
    [FONT.mono]: { normal: "CUTIVE_MONO_400" },
  });
  // Set last, so that a registration that throws is tried again by the next report.
  isRegistered = true;
}
