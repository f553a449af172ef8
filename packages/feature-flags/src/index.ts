export * from "./registry";
export * from "./resolve";
