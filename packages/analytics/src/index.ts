export * from "./analytics-control";
export * from "./analytics-sheet";
export * from "./select-control";
export * from "./select-reporter";
export * from "./use-reporting-handler";
export * from "./use-sheet-views";
