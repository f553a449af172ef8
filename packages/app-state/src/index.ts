export * from "./use-account";
export * from "./use-session";
