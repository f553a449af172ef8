/*
 * A button that builds the PDF report in the browser and offers it as a download. The click loads
 * the builder on demand, and the finished blob goes through a temporary object URL to a link that
 * is clicked by code.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import type { SessionAnalysis } from "@quillfield/engine";
import { useState } from "react";
import type { ReportMeta } from "./report-meta";

/** The download reads the file from its address, which must outlive the click. */
const URL_LIFETIME_MS = 60_000;

function offerDownload(file: Blob, name: string): void {
  const url = URL.createObjectURL(file);
  const link = document.createElement("a");
  link.href = url;
  link.download = name;
  link.click();
  // An object URL keeps its blob in memory until it is revoked, so each one gets its own timer.
  setTimeout(() => URL.revokeObjectURL(url), URL_LIFETIME_MS);
}

export interface DownloadPdfButtonProps {
  analysis: SessionAnalysis;
  meta: ReportMeta;
}

export function DownloadPdfButton({ analysis, meta }: DownloadPdfButtonProps) {
  const [isBusy, setIsBusy] = useState(false);
  async function download() {
    // Disables the button, so that a second click can't start another build meanwhile.
    setIsBusy(true);
    try {
      // The report brings its layout library and fonts along, which nothing else needs.
      const { buildPdfReport } = await import("./build-pdf-report");
      const file = await buildPdfReport(analysis, meta);
      offerDownload(file, `quillfield-result-${meta.dateLabel}.pdf`);
    } catch (error) {
      // A failed import ends up here too, since it is awaited inside the same `try`.
      console.error("[report] could not build the report", error);
    } finally {
      setIsBusy(false);
    }
  }
  return (
    <Button
      variant="outline"
      disabled={isBusy}
      analyticsId={AnalyticsControl.TypingDownloadPdf}
      onClick={() => void download()}
    >
      {isBusy ? "Preparing…" : "Download PDF"}
    </Button>
  );
}
