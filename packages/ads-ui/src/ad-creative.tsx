/*
 * Renders one ad as an article with a text block and an optional image, and leaves the
 * consequences to its caller: a press goes out through `onCta`, and the moment of being seen
 * through `onImpression`. The text block is built once, then placed beside a square image or in a
 * padded box, which follows the wide image if there is one. The ref sits on the article, so the
 * hook measures the whole card and not its image.
 */
import { Badge, Button, cn } from "@quillfield/design-system";
import type { ActiveAd, AdLayout } from "@quillfield/validators/ads";
import { useRef } from "react";
import { useViewableImpression } from "./use-viewable-impression";

interface AdCreativeProps {
  ad: ActiveAd;
  layout: AdLayout;
  /**
   * With null the card falls back to its text layout, whatever `layout` asks for.
   */
  imageSrc: string | null;
  onCta: () => void;
  /** Called once, when the ad has been seen. */
  onImpression?: () => void;
  compact?: boolean;
  className?: string;
}

export function AdCreative({
  ad,
  layout,
  imageSrc,
  onCta,
  onImpression,
  compact = false,
  className,
}: AdCreativeProps) {
  const card = useRef<HTMLElement>(null);
  // The callback is looked for when the effect runs after mounting, so one that is first passed on
  // a later render is not picked up. It reports once per mount: another ad in the same mounted
  // card would not be counted again.
  useViewableImpression(card, onImpression);
  // `data-layout` carries this value, so "image-left" without a source is marked as "text", which
  // is what is on screen.
  const shownLayout = imageSrc === null ? "text" : layout;
  const padding = compact ? "p-3" : "p-5";

  const body = (
    <div className={cn("flex min-w-0 flex-1 flex-col", compact ? "gap-2" : "gap-3")}>
      <div
        className={cn(
          "flex items-center gap-2",
          compact ? "text-[0.6875rem]" : "flex-wrap text-xs",
        )}
      >
        {ad.badgeLabel && (
          <Badge variant="outline" className="min-w-0 shrink text-[length:inherit] uppercase">
            <span className="truncate">{ad.badgeLabel}</span>
          </Badge>
        )}
        <span className="font-medium text-muted-foreground uppercase tracking-wider">
          Sponsored
        </span>
      </div>
      <div className="flex flex-col gap-1">
        <h3
          className={cn(
            "font-semibold leading-snug",
            compact ? "line-clamp-2 text-sm" : "text-base",
          )}
        >
          {ad.title}
        </h3>
        {ad.subtitle && (
          <p className={cn("text-muted-foreground text-xs", compact && "truncate")}>
            {ad.subtitle}
          </p>
        )}
      </div>
      <p
        className={cn(
          "text-muted-foreground",
          compact ? "line-clamp-3 text-xs" : "text-sm leading-relaxed",
        )}
      >
        {ad.message}
      </p>
      <Button
        variant="outline"
        size={compact ? "xs" : "sm"}
        analyticsId={null}
        onClick={onCta}
        className={compact ? "w-full" : "self-start"}
      >
        <span className="truncate">{ad.ctaLabel}</span>
      </Button>
    </div>
  );

  // A shown layout other than "text" already implies a source. The null checks beside it are there
  // to narrow the type for `src`.
  return (
    <article
      ref={card}
      aria-label={`Sponsored: ${ad.title}`}
      data-layout={shownLayout}
      className={cn("overflow-hidden rounded-xl border bg-muted", className)}
    >
      {shownLayout === "image-top" && imageSrc !== null && (
        <img
          src={imageSrc}
          alt=""
          width={1200}
          height={675}
          className={cn(
            "h-auto w-full object-cover",
            // In the rail it is in view on every screen, beside that screen's own main action.
            compact ? "aspect-5/2 saturate-50" : "aspect-video",
          )}
        />
      )}
      {shownLayout === "image-left" && imageSrc !== null ? (
        <div className={cn("flex items-start gap-4", padding)}>
          <img
            src={imageSrc}
            alt=""
            width={600}
            height={600}
            className="size-16 shrink-0 rounded-lg object-cover"
          />
          {body}
        </div>
      ) : (
        <div className={padding}>{body}</div>
      )}
    </article>
  );
}
