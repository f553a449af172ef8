import { AnalyticsEvent, AnalyticsImpression, analytics } from "@quillfield/analytics";
import { useAdFor, useFlag } from "@quillfield/app-state";
import type { AdPlacement } from "@quillfield/validators/ads";
import { AdCreative } from "./ad-creative";
import { openCta } from "./open-cta";

interface AdCardProps {
  placement: AdPlacement;
  className?: string;
}

/** The day's ad on one surface; nothing where none runs. */
export function AdCard({ placement, className }: AdCardProps) {
  const enabled = useFlag("isAdsEnabled");
  const placed = useAdFor(placement);
  if (!enabled || !placed) return null;

  const { ad, layout, imageSrc } = placed;
  return (
    <AdCreative
      // Another ad is another card, so that each is counted as seen on its own.
      key={ad.id}
      ad={ad}
      layout={layout}
      imageSrc={imageSrc}
      compact={placement === "sidebar"}
      className={className}
      onImpression={() =>
        analytics.impression(AnalyticsImpression.Ad, { adId: ad.id, placement, layout })
      }
      onCta={() => {
        analytics.track(AnalyticsEvent.AdCtaClicked, { adId: ad.id, placement });
        openCta(ad.ctaUrl);
      }}
    />
  );
}
