export * from "./analytics-context";
export * from "./analytics-control";
export * from "./analytics-event";
export * from "./analytics-interaction";
export * from "./analytics-page";
export * from "./analytics-sheet";
export * from "./select-control";
