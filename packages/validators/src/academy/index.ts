export * from "./academy-calls";
export * from "./academy-records";
