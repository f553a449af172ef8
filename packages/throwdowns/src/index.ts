export * from "./league-history-to-series";
