/*
 * Shows one video with its preview, provider, title and description, and a button that copies its
 * link. The copy goes through useCopied, whose outcome drives both the label of the button and the
 * fallback below it. The button for the article needs a related document as well as a handler from
 * the parent; search results pass no handler and so do not show it.
 */
import { AnalyticsControl, AnalyticsEvent, analytics } from "@quillfield/analytics";
import { copyText } from "@quillfield/app-state";
import { Button, Icon } from "@quillfield/design-system";
import { formatVideoDuration, type HelpVideoRendererRow } from "@quillfield/validators/help";
import { useState } from "react";
import { useCopied } from "../lists/use-copied";

interface HelpVideoCardProps {
  video: HelpVideoRendererRow;
  /** Offers the document that goes with the video. */
  onOpenDoc?: (slug: string) => void;
}

/**
 * Tracks a copy only once it has succeeded, and hands the result on, since useCopied turns true
 * into "copied" and false into "failed".
 */
async function copyVideoLink({ id, url }: HelpVideoRendererRow): Promise<boolean> {
  const isCopied = await copyText(url);
  if (isCopied) analytics.track(AnalyticsEvent.HelpVideoLinkCopied, { videoId: id });
  return isCopied;
}

/** A video's link to copy: the app neither plays a video nor opens its page. */
export function HelpVideoCard({ video, onOpenDoc }: HelpVideoCardProps) {
  const { id, title, description, url, provider, relatedDocSlug } = video;
  // "copied" goes back to null after two seconds. "failed" stays until a later copy succeeds, and
  // meanwhile the address is shown as text that can be selected by hand.
  const { outcome, copy } = useCopied(() => copyVideoLink(video));
  return (
    <article className="flex flex-col gap-2">
      <Preview video={video} />
      <div>
        <p className="text-muted-foreground text-xs uppercase tracking-wider">{provider}</p>
        <h4 className="font-medium text-sm">{title}</h4>
        {description && <p className="line-clamp-2 text-muted-foreground text-sm">{description}</p>}
      </div>
      <div className="flex flex-wrap gap-2">
        <Button
          variant="outline"
          size="xs"
          analyticsId={AnalyticsControl.HelpVideoCopyLink}
          analyticsValue={id}
          onClick={() => void copy()}
        >
          <Icon name={outcome === "copied" ? "check" : "copy"} size="xs" />
          <span aria-live="polite">{outcome === "copied" ? "Copied" : "Copy link"}</span>
        </Button>
        {relatedDocSlug && onOpenDoc && (
          <Button
            variant="ghost"
            size="xs"
            analyticsId={AnalyticsControl.HelpVideoReadArticle}
            analyticsValue={relatedDocSlug}
            onClick={() => onOpenDoc(relatedDocSlug)}
          >
            Read the article
          </Button>
        )}
      </div>
      {outcome === "failed" && (
        <p role="status" className="select-text break-all font-mono text-xs">
          {url}
        </p>
      )}
    </article>
  );
}

function Preview({
  video: { thumbnailDataUrl, durationSeconds },
}: Pick<HelpVideoCardProps, "video">) {
  // Holds the image that failed, not a mere flag. If image A fails and a refresh brings image B,
  // the two differ and B gets its own try; with a flag, the card would go on saying "No preview".
  const [broken, setBroken] = useState<string | null>(null);
  const duration = formatVideoDuration(durationSeconds);
  return (
    <div className="relative grid aspect-video place-content-center overflow-hidden rounded-lg bg-muted">
      {thumbnailDataUrl && thumbnailDataUrl !== broken ? (
        <img
          src={thumbnailDataUrl}
          alt=""
          loading="lazy"
          className="absolute inset-0 size-full object-cover"
          onError={() => setBroken(thumbnailDataUrl)}
        />
      ) : (
        <p className="text-muted-foreground text-sm">No preview</p>
      )}
      {duration && (
        <span className="absolute end-2 bottom-2 rounded bg-black/80 px-1.5 py-0.5 text-white text-xs tabular-nums">
          {duration}
        </span>
      )}
    </div>
  );
}
