export * from "./day-streaks";
export * from "./local-day";
export * from "./replays";
export * from "./session-calls";
export * from "./session-review";
export * from "./session-summary";
export * from "./stats";
