export * from "./grade-drill";
export * from "./plan-vocabulary";
export * from "./report/band";
export * from "./report/roadmap-report";
export * from "./report/roadmap-session-analyzer";
export * from "./report/streaks";
export * from "./roadmap-view";
