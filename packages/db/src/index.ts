export { migrate } from "./migrate";
export { type LocalDatabase, openDatabase } from "./open-database";
export * from "./schema";
export * as schema from "./schema";
export { packJson, unpackJson } from "./schema/packed-json";
