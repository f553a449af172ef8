/*
 * Shows an icon and a word for a card's state. Being busy wins over the state's own look: an
 * "update" card turns from "Update" to "Updating" with a spinning refresh icon, which stands still
 * for those who prefer reduced motion.
 */
import { cn, Icon, type IconName } from "@quillfield/design-system";
import type { CardState } from "./card-state";

/**
 * Keyed by CardState, so a new state won't compile until it has an entry here.
 */
const BADGES: Readonly<Record<CardState, { icon: IconName; label: string; busyLabel: string }>> = {
  download: { icon: "download", label: "Get", busyLabel: "Installing" },
  offline: { icon: "warning", label: "Offline", busyLabel: "Installing" },
  update: { icon: "refresh", label: "Update", busyLabel: "Updating" },
  play: { icon: "play", label: "Play", busyLabel: "Installing" },
};

/** What a tap on the card does, or what is being done. */
export function StatusBadge({ state, busy }: { state: CardState; busy: boolean }) {
  const { icon, label, busyLabel } = BADGES[state];
  return (
    <span className="flex items-center gap-1.5 rounded-full bg-card px-3 py-1 font-semibold text-foreground text-sm shadow-sm">
      <Icon
        name={busy ? "refresh" : icon}
        size="sm"
        className={cn(busy && "motion-safe:animate-spin")}
      />
      {busy ? busyLabel : label}
    </span>
  );
}
