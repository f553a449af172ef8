/*
 * Lays out the small facts on a game's card as term and value pairs, with the player's rank as a
 * special case. The pairs are dt and dd elements, so they belong inside a dl.
 */
import { Icon, signal } from "@quillfield/design-system";
import type { ReactNode } from "react";
import type { Standing } from "./use-ranks";

interface SpecProps {
  label: string;
  children: ReactNode;
}

/** One fact of a game: a small label over its value. */
export const Spec = ({ label, children }: SpecProps) => (
  <div className="flex flex-col gap-0.5">
    <dt className="text-muted-foreground text-xs">{label}</dt>
    <dd className="flex items-center gap-1.5 font-semibold text-sm tabular-nums">{children}</dd>
  </div>
);

/**
 * Ranks without an entry fall back to the muted text colour: 2 gets its own colour, 4 doesn't.
 */
const MEDAL: Readonly<Record<number, string>> = { 1: signal.amber, 2: "#9AA7B5", 3: "#C47F45" };

export const StandingSpec = ({ rank: { rank, total } }: { rank: Standing }) => (
  <Spec label="Your rank">
    <Icon name="trophy" size="sm" style={{ color: MEDAL[rank] ?? "var(--muted-foreground)" }} />#
    {rank.toLocaleString()} of {total.toLocaleString()}
  </Spec>
);
