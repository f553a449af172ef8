export * from "./analytics-context";
export * from "./analytics-control";
export * from "./analytics-event";
export * from "./analytics-interaction";
export * from "./analytics-page";
export * from "./analytics-sheet";
export * from "./ga4/event-names";
export * from "./select-control";
