export * from "./race-answers";
export * from "./race-calls";
export * from "./race-frames";
export * from "./race-requests";
export * from "./race-rules";
