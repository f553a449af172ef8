/*
 * Draws a decorative preview of desktop notifications: a ringing bell above a column of sample
 * cards. The card texts are fixed in a table, the corner radius comes from the platform's copy,
 * and the list of live categories decides which cards look active. The whole block is hidden from
 * assistive technology, so nothing the user must know may be said only here.
 */
import { cn, Icon } from "@quillfield/design-system";
import {
  LIVE_NOTIFICATION_CATEGORIES,
  type NotificationCategory,
  type PlatformInfo,
} from "@quillfield/validators/onboarding";
import { KeyMark } from "../parts/key-mark";
import { notificationCopy } from "./notification-copy";

interface SampleCard {
  /**
   * Also serves as the React key, so no two cards may share a category.
   */
  category: NotificationCategory;
  title: string;
  body: string;
  /**
   * Display text, not a time to compute with. It gives way to "Coming soon" on a card whose
   * category isn't live.
   */
  when: string;
}

/**
 * The order matters: a card's position sets its animation delays, and the middle one is also
 * indented.
 */
const CARDS: readonly SampleCard[] = [
  {
    category: "raceStart",
    title: "Race starting in 60 s",
    body: "Your throwdown is about to begin — Join now",
    when: "now",
  },
  {
    category: "dailyDrill",
    title: "Your 5-minute drill is ready",
    body: "Today's practice, tuned to yesterday's misses",
    when: "8:00",
  },
  {
    category: "badge",
    title: "Badge earned: 100 WPM",
    body: "Three clean runs over 100. See it on your profile",
    when: "Tue",
  },
];

/** What the system will show, much as it will show it. */
export function NotificationCards({ platform }: { platform: PlatformInfo }) {
  const { cardRadius } = notificationCopy(platform);
  // Cards enter after 300, 650 and 1000 ms, and their floating is delayed by 1900, 2600 and 3300
  // ms. The two delays sit on nested elements because one element's inline style holds a single
  // `animationDelay`.
  return (
    <div data-illustration aria-hidden="true" className="flex flex-col items-end gap-4">
      <div className="relative me-3 mb-2 grid size-16 place-items-center text-primary">
        {[0, 1400].map((delay) => (
          <span
            key={delay}
            className="bell-ring absolute inset-0 rounded-full border-2 border-primary/60"
            style={{ animationDelay: `${delay}ms` }}
          />
        ))}
        <Icon name="notify" size="xl" className="bell-swing" />
      </div>
      {CARDS.map(({ category, title, body, when }, index) => {
        // A category missing from the live list keeps its card, but dimmed, so that the preview
        // doesn't pass it off as something already sent.
        const isLive = LIVE_NOTIFICATION_CATEGORIES.includes(category);
        return (
          <div
            key={category}
            className={cn("card-enter w-[420px]", index === 1 && "me-[22px]")}
            style={{ animationDelay: `${300 + index * 350}ms` }}
          >
            <div
              className={cn(
                "card-float flex items-center gap-3.5 border bg-card p-3.5 shadow-md",
                !isLive && "opacity-55",
              )}
              style={{ borderRadius: cardRadius, animationDelay: `${1900 + index * 700}ms` }}
            >
              <KeyMark size={38} className="rounded-[10px]" />
              <div className="min-w-0 flex-1 text-sm leading-snug">
                <p className="flex justify-between text-muted-foreground text-xs">
                  <span>Quillfield</span>
                  <span>{isLive ? when : "Coming soon"}</span>
                </p>
                <p className="mt-0.5 font-semibold">{title}</p>
                <p className="truncate text-muted-foreground">{body}</p>
              </div>
            </div>
          </div>
        );
      })}
    </div>
  );
}
