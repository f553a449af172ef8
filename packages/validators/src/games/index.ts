export * from "./game-administration";
export * from "./game-catalog";
export * from "./game-save";
export * from "./game-scores";
export * from "./run-telemetry";
