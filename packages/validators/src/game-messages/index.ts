export * from "./game-to-host";
export * from "./host-to-game";
export * from "./relay";
export * from "./shared-records";
