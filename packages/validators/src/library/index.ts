export * from "./library-administration";
export * from "./library-fields";
export * from "./library-import";
export * from "./library-texts";
