/*
 * Draws one badge as a list item: the medal on a tinted band, then its texts. The row's earned
 * flag decides between two looks, one with the date and a download button, the other with a dashed
 * border, a percentage and a progress bar. For a download, the button takes the medal's markup out
 * of the rendered card and hands it on with the texts, so the pictures start from the medal as the
 * page drew it.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import {
  type BadgeRow,
  badgeCategoryLabel,
  earnedLabel,
  formatBadgeProgress,
} from "@quillfield/badges";
import {
  Button,
  cn,
  Icon,
  staggerDelay,
  Tooltip,
  TooltipContent,
  TooltipTrigger,
  tint,
  useCountUp,
  useReducedMotion,
} from "@quillfield/design-system";
import { memo, useRef, useState } from "react";
import { BadgeMedallion } from "../art/badge-medallion";
import { BADGE_CATEGORY_TONE, TONE_HEX } from "../art/tones";
import { downloadBadgeShareImages } from "../share/download-badge-share-images";
import { KeysLayer } from "./keys-layer";
import { ProgressBar } from "./progress-bar";

interface BadgeProgressCardProps {
  row: BadgeRow;
  /** Its place in the grid: the cards enter one after the other. */
  index: number;
  /** Earned since the user last looked. */
  isFresh: boolean;
  playerName?: string | undefined;
}

/**
 * Memo compares each prop by identity, so a card is passed over only while its row is the same
 * object. A caller that rebuilt its rows on each render would lose this.
 */
export const BadgeProgressCard = memo(function BadgeProgressCard({
  row,
  index,
  isFresh,
  playerName,
}: BadgeProgressCardProps) {
  const { badgeId, meta, earned, earnedAt, ratio } = row;
  const { title, description, category } = meta;
  // The tint applied to this colour below is the design system's and gets numbers such as 55 and
  // 14; the function of that name in ../art/tones takes a fraction from 0 to 1, so the imports
  // can't be swapped.
  const color = TONE_HEX[BADGE_CATEGORY_TONE[category]];
  // An earned badge can lack its time: the card then shows the plain word Earned, and the images
  // get no label.
  const label = earnedAt === null ? undefined : earnedLabel(earnedAt);
  // Holds the medal, which the download button looks up by its data-slot. If that slot had another
  // name, no markup would be found and a click would do nothing.
  const art = useRef<HTMLDivElement>(null);

  return (
    <li
      className={cn(
        "flex flex-col overflow-hidden rounded-xl border-2 bg-card",
        // Most of the cards are out of sight: they are laid out when they come near.
        "[contain-intrinsic-block-size:auto_20rem] [content-visibility:auto]",
        "transition-[opacity,translate,scale] duration-500 ease-entrance starting:translate-y-4 starting:opacity-0",
        !earned && "border-dashed",
        isFresh &&
          "ring-2 ring-signal-emerald ring-offset-2 ring-offset-background starting:scale-95",
      )}
      style={{
        borderColor: earned ? color : tint(color, 55),
        transitionDelay: `${staggerDelay(index)}ms`,
      }}
    >
      <div
        ref={art}
        className="relative isolate grid h-44 place-items-center"
        style={{ color, backgroundColor: tint(color, earned ? 14 : 4) }}
      >
        <KeysLayer className={cn("bg-current", earned ? "opacity-15" : "opacity-8")} />
        <BadgeMedallion badgeId={badgeId} category={category} earned={earned} />
        {earned ? (
          <DownloadButton
            row={row}
            findMedal={() => art.current?.querySelector("[data-slot=badge-medallion]")?.outerHTML}
            earnedLabel={label}
            playerName={playerName}
          />
        ) : (
          <ProgressPill ratio={ratio} />
        )}
      </div>
      <div className="flex flex-1 flex-col gap-1 p-4">
        <p className="font-medium text-muted-foreground text-xs uppercase tracking-wider">
          {badgeCategoryLabel(category)}
        </p>
        <h3 title={title} className="truncate font-bold font-display text-lg leading-tight">
          {title}
        </h3>
        <p className="line-clamp-2 text-muted-foreground text-sm">{description}</p>
        <div className="mt-auto pt-2 text-xs">
          {earned ? (
            <p className="flex items-center gap-1.5 font-medium text-signal-emerald">
              <Icon name="check" size={14} />
              {label ?? "Earned"}
            </p>
          ) : (
            <>
              <p className="mb-2 tabular-nums">{formatBadgeProgress(row)}</p>
              <ProgressBar
                label={`${title} progress`}
                value={Math.round(ratio * 100)}
                max={100}
                ratio={ratio}
                color={color}
              />
            </>
          )}
        </div>
      </div>
    </li>
  );
});

function ProgressPill({ ratio }: { ratio: number }) {
  // Rounds to a tenth of a percent: a ratio of 0.4567 becomes 457, then 45.7. A ratio of 0.5 still
  // reads 50.0%, so the decimal doesn't come and go while the number counts up.
  const percent = useCountUp(Math.round(ratio * 1000) / 10, { enabled: !useReducedMotion() });
  return (
    <p className="absolute end-3 top-3 flex items-center gap-1 rounded-full border bg-card px-2 py-0.5 font-typing text-muted-foreground text-xs tabular-nums">
      <Icon name="lock" size={12} />
      {percent.toFixed(1)}%
    </p>
  );
}

interface DownloadButtonProps {
  row: BadgeRow;
  /** The medal's markup as the card shows it. */
  findMedal: () => string | undefined;
  earnedLabel: string | undefined;
  playerName: string | undefined;
}

function DownloadButton({ row, findMedal, earnedLabel, playerName }: DownloadButtonProps) {
  const [isRunning, setRunning] = useState(false);
  const { badgeId, meta } = row;
  const { category, title, description } = meta;

  async function download() {
    // Read at the click, since the ref is still empty during the card's first render.
    const medalMarkup = findMedal();
    // aria-disabled only announces the state and lets clicks through, so this check is what stops
    // a second run.
    if (isRunning || !medalMarkup) return;
    setRunning(true);
    try {
      // Awaited so that the button stays busy until both files have been handed over, pauses
      // included.
      await downloadBadgeShareImages({
        badgeId,
        tone: BADGE_CATEGORY_TONE[category],
        categoryLabel: badgeCategoryLabel(category),
        title,
        description,
        medalMarkup,
        earnedLabel,
        playerName,
      });
    } catch (error) {
      // The failure ends here: onClick drops the promise, so an error let through would become an
      // unhandled rejection.
      console.error(`[badges] could not make the images of ${badgeId}`, error);
    } finally {
      // Runs after success and failure alike; otherwise one failed run would block the button
      // until the card is mounted anew.
      setRunning(false);
    }
  }

  return (
    <Tooltip>
      <TooltipTrigger>
        <Button
          variant="outline"
          size="icon"
          className="absolute end-2 top-2 size-11 rounded-full bg-card text-foreground aria-disabled:opacity-50"
          aria-label={`Download ${title} badge images`}
          // Not `disabled`, which would take the focus away from somebody at the keyboard.
          aria-disabled={isRunning}
          analyticsId={AnalyticsControl.BadgesDownloadImages}
          analyticsValue={badgeId}
          onClick={() => void download()}
        >
          <Icon name="download" size="sm" />
        </Button>
      </TooltipTrigger>
      <TooltipContent>Download images</TooltipContent>
    </Tooltip>
  );
}
