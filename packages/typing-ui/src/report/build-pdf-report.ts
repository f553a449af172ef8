import type { SessionAnalysis } from "@quillfield/engine";
import pdfMake from "pdfmake/build/pdfmake";
import { registerPdfFonts } from "./register-pdf-fonts";
import { reportDocument } from "./report-document";
import type { ReportMeta } from "./report-meta";

/** Lays a run's report out as a PDF file, without reaching for anything outside the page. */
export async function buildPdfReport(analysis: SessionAnalysis, meta: ReportMeta): Promise<Blob> {
  registerPdfFonts();
  return pdfMake.createPdf(reportDocument(analysis, meta)).getBlob();
}
