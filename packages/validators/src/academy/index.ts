export * from "./academy-calls";
export * from "./academy-records";
export * from "./merge-progress";
