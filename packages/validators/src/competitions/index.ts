export * from "./competition-administration";
export * from "./competition-calls";
export * from "./competition-records";
export * from "./standings";
