/*
 * Shows a join code with one button that copies the code and one that copies the share link. Both
 * work through a single useCopy, whose state sets the button labels and the failure message.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import { useCopy } from "../lobby/use-copy";

interface JoinCodeProps {
  /**
   * Goes to analytics only; what gets copied is the code or the shareUrl.
   */
  throwdownId: string;
  code: string;
  /** Null until the web app's address is known. */
  shareUrl: string | null;
}

/** What to send to those who are to join. */
export function JoinCode({ throwdownId, code, shareUrl }: JoinCodeProps) {
  // The keys tell the two buttons apart: with copied at "code" the first reads "Copied" while the
  // second still reads "Share". The failure message is common to both and doesn't say which copy
  // failed.
  const { copied, hasFailed, copy } = useCopy<"code" | "url">();
  return (
    <div className="flex flex-wrap items-center gap-2">
      <span className="me-auto rounded-md bg-muted px-2.5 py-1 font-semibold font-typing text-sm tracking-wider">
        {code}
      </span>
      <p role="status" className="text-destructive text-xs empty:hidden">
        {hasFailed && "Copy failed"}
      </p>
      <Button
        variant="outline"
        size="xs"
        aria-label="Copy code"
        analyticsId={AnalyticsControl.LeaguesThrowdownsCopyCode}
        analyticsValue={throwdownId}
        onClick={() => void copy("code", code)}
      >
        {copied === "code" ? "Copied" : "Copy"}
      </Button>
      <Button
        variant="outline"
        size="xs"
        aria-label="Share code"
        disabled={shareUrl === null}
        analyticsId={AnalyticsControl.LeaguesThrowdownsShareCode}
        analyticsValue={throwdownId}
        onClick={() => shareUrl !== null && void copy("url", shareUrl)}
      >
        {copied === "url" ? "Link copied" : "Share"}
      </Button>
    </div>
  );
}
