/*
 * Draws the leaders of a board as columns of a podium. podiumSplit assigns entries to places, and
 * the place then looks up colour, height, trophy, type size and delay in the tables here. The
 * place decides how a column looks, while the entry's rank decides whether it is marked as the
 * user's, so the two can differ when a rank is shared.
 */
import { cn, Lottie, medal } from "@quillfield/design-system";
import {
  type CompetitionLeaderboardEntry,
  type PodiumPlace,
  podiumSplit,
} from "@quillfield/validators/competitions";
import { countOf } from "@quillfield/validators/text";
import { entryFigures } from "./entry-figures";
import { trophy } from "./trophy";

/**
 * Taken from the type of podiumSplit's result, so a place added there fails type checking here
 * until MEDAL has a colour for it.
 */
type Place = PodiumPlace<unknown>["place"];

const MEDAL: Readonly<Record<Place, string>> = {
  1: medal.gold,
  2: medal.silver,
  3: medal.bronze,
};

/**
 * For the sentence that screen readers get in place of the plinth.
 */
const ORDINAL = { 1: "1st", 2: "2nd", 3: "3rd" } as const;

/** Third rises first, and the winner last. In milliseconds. */
const RISE_DELAY = { 1: 300, 2: 150, 3: 0 } as const;

/** How high somebody stands is their place. */
const FACE_HEIGHT = {
  1: "h-28 @2xl:h-36",
  2: "h-20 @2xl:h-26",
  3: "h-14 @2xl:h-20",
} as const;

/**
 * The trophies of second and third differ in tint, not in size.
 */
const TROPHY_SIZE = {
  1: "size-20 @2xl:size-24",
  2: "size-14 @2xl:size-16",
  3: "size-14 @2xl:size-16",
} as const;

/** Silver and bronze are the gold cup in another light. */
const TROPHY_TINT = {
  1: undefined,
  2: "saturate(0.15) brightness(1.1)",
  3: "hue-rotate(-16deg) saturate(0.9) brightness(0.84)",
} as const;

const LEGEND_SIZE = {
  1: "text-4xl @2xl:text-5xl",
  2: "text-3xl @2xl:text-4xl",
  3: "text-2xl @2xl:text-3xl",
} as const;

/** The colours of a plinth: its body, its lighter front and the edge beneath it. */
export const tones = (place: Place) => ({
  skirt: MEDAL[place],
  face: `color-mix(in oklch, ${MEDAL[place]} 78%, white)`,
  travel: `color-mix(in oklch, ${MEDAL[place]} 74%, black)`,
});

interface PodiumProps {
  entries: readonly CompetitionLeaderboardEntry[];
  /**
   * Compared by rank alone: when Ben and Cleo share rank 2 and either is the user, both columns
   * say (you).
   */
  me: CompetitionLeaderboardEntry | null;
  /**
   * When true, the columns stand in place at once, without transition or delay, and the trophies
   * don't play.
   */
  reducedMotion?: boolean;
  className?: string;
}

/** The first three of a board; nothing while it is empty. */
export function Podium({ entries, me, reducedMotion = false, className }: PodiumProps) {
  // The order of this list is the order on screen: second, first, third, which puts the winner in
  // the middle.
  const { podium } = podiumSplit(entries);
  if (podium.length === 0) return null;
  return (
    <ol
      data-testid="podium"
      className={cn("flex items-end justify-center @2xl:gap-4 gap-2", className)}
    >
      {podium.map(({ place, entry }) => (
        <Column
          key={place}
          place={place}
          entry={entry}
          isMe={entry.rank === me?.rank}
          still={reducedMotion}
        />
      ))}
    </ol>
  );
}

interface ColumnProps {
  /**
   * Differs between columns even when their entries share a rank, so it serves as the key and for
   * the lookups.
   */
  place: Place;
  entry: CompetitionLeaderboardEntry;
  isMe: boolean;
  still: boolean;
}

/**
 * The rise is CSS alone: the starting styles set the column lower and transparent, and the
 * transition lifts it once the delay of its place is over, 150 ms for second. The plinth is hidden
 * from screen readers, which get one sentence at the end, such as 2nd place: Ben, 98 points.
 */
function Column({ place, entry, isMe, still }: ColumnProps) {
  const { skirt, face, travel } = tones(place);
  // Rounded once, so that the plinth and the spoken sentence give the same number.
  const score = Math.round(entry.score);
  return (
    <li
      className={cn(
        "relative flex @2xl:w-40 w-28 flex-col items-center text-center",
        !still &&
          "transition-[opacity,translate] duration-500 ease-entrance starting:translate-y-8 starting:opacity-0",
      )}
      style={still ? undefined : { transitionDelay: `${RISE_DELAY[place]}ms` }}
    >
      <div className={TROPHY_SIZE[place]} style={{ filter: TROPHY_TINT[place] }}>
        <Lottie data={trophy} autoplay={!still} />
      </div>
      <p className="mt-1 flex w-full justify-center gap-1 font-semibold text-sm">
        <span title={entry.userName} className="truncate">
          {entry.userName}
        </span>
        {isMe && <span className="font-normal text-muted-foreground">(you)</span>}
      </p>
      <p className="mb-2 text-muted-foreground text-xs tabular-nums">{entryFigures(entry)}</p>
      <div
        aria-hidden="true"
        className="w-full rounded-lg p-1.5 pt-0"
        style={{ backgroundColor: skirt, boxShadow: `0 5px 0 ${travel}` }}
      >
        <div
          className={cn(
            "flex flex-col items-center justify-center gap-1 rounded-lg tabular-nums",
            FACE_HEIGHT[place],
          )}
          style={{ backgroundColor: face, color: medal.ink }}
        >
          <span className={cn("font-display font-extrabold leading-none", LEGEND_SIZE[place])}>
            {place}
          </span>
          <span className="text-xs opacity-70">{score}</span>
        </div>
      </div>
      <span className="sr-only">
        {ORDINAL[place]} place: {entry.userName}, {countOf(score, "point")}
      </span>
    </li>
  );
}
