export * from "./consent";
export * from "./debug-log";
export * from "./ga4";
