/** Each a data URL of its own, which is loaded when it is first played. */
export const TRACKS = {
  "nebula-vector": async () => (await import("./nebula-vector.m4a?inline")).default,
  "lamplit-threshold": async () => (await import("./lamplit-threshold.m4a?inline")).default,
  "first-post": async () => (await import("./first-post.m4a?inline")).default,
} as const satisfies Record<string, () => Promise<string>>;

export type TrackKey = keyof typeof TRACKS;
