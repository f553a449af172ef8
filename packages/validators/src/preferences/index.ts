export * from "./preference-defaults";
export * from "./preference-records";
