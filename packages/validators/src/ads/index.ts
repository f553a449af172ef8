export * from "./active-ad";
export * from "./ad-administration";
export * from "./ad-vocabulary";
