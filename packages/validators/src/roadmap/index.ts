export * from "./assessment";
export * from "./plan";
export * from "./roadmap-calls";
export * from "./roadmap-view";
