/*
 * Registers the fonts with pdfmake once, when the module loads, and turns a document definition
 * into a PDF.
 */
import displayBold from "@fontsource/bricolage-grotesque/files/bricolage-grotesque-latin-800-normal.woff?inline";
import sansRegular from "@fontsource/hanken-grotesk/files/hanken-grotesk-latin-400-normal.woff?inline";
import sansBold from "@fontsource/hanken-grotesk/files/hanken-grotesk-latin-700-normal.woff?inline";
import mono from "@fontsource/ibm-plex-mono/files/ibm-plex-mono-latin-400-normal.woff?inline";
import pdfMake from "pdfmake/build/pdfmake";
import type { TDocumentDefinitions } from "pdfmake/interfaces";
import { FONT } from "./look";

const FILES = { displayBold, sansRegular, sansBold, mono };

// The imports are data URLs, and pdfmake wants just the Base64 after the comma.
pdfMake.addVirtualFileSystem(
  Object.fromEntries(
    Object.entries(FILES).map(([name, url]) => [name, url.slice(url.indexOf(",") + 1)]),
  ),
);
// The values are the keys of `FILES`. Only the sans has a bold, so bold text must use that font.
pdfMake.addFonts({
  [FONT.display]: { normal: "displayBold" },
  [FONT.sans]: { normal: "sansRegular", bold: "sansBold" },
  [FONT.mono]: { normal: "mono" },
});

export const renderPdf = (document: TDocumentDefinitions): Promise<Buffer> =>
  pdfMake.createPdf(document).getBuffer();
