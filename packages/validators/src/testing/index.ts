export * from "./roadmap-plan";
export * from "./typed-run";
