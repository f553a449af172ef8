export * from "./active-ad";
export * from "./ad-vocabulary";
