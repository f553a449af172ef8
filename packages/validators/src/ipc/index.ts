export { type Api, type Bridge, createApi, type PlatformFacts } from "./api";
export type { CallChannel, PushChannel } from "./channels";
export { contract, IPC } from "./contract";
