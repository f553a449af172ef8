/** What a printed page draws keyboards with: the models without the screens. */
export * from "./keyboard/key-cap";
export * from "./keyboard/key-rows";
export * from "./report/svg";
