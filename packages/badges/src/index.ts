export * from "./catalog";
export type { BadgeFormat } from "./catalog-entries";
export * from "./day-streaks";
export * from "./gallery";
export * from "./progress";
export * from "./use-badges";
