export { migrate } from "./migrate";
export { type LocalDatabase, openDatabase } from "./open-database";
export { openFile } from "./open-file";
export { packJson, unpackJson } from "./pack-json";
export { PERSONAL_CONTEXT } from "./personal-context";
export * from "./schema";
export * as schema from "./schema";
