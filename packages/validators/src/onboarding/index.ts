export * from "./notification-categories";
export * from "./records";
export * from "./step-rules";
