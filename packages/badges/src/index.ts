export * from "./catalog";
export type { BadgeFormat } from "./catalog-entries";
export * from "./gallery";
export * from "./progress";
export * from "./use-badges";
