import { z } from "zod";

export const DesktopEnvName = z.enum(["local", "staging", "production"]);
export type DesktopEnvName = z.infer<typeof DesktopEnvName>;

export const DesktopEnvConfig = z.object({
  apiBaseUrl: z.url(),
  webBaseUrl: z.url(),
  protocolScheme: z.string().regex(/^[a-z][a-z0-9-]*$/),
  clientId: z.string().min(1),
});
export type DesktopEnvConfig = z.infer<typeof DesktopEnvConfig>;

/** What the page may know of the build: never the URL scheme or the client id. */
export const RendererConfig = z.object({
  envName: DesktopEnvName,
  apiBaseUrl: z.url(),
  webBaseUrl: z.url(),
});
export type RendererConfig = z.infer<typeof RendererConfig>;

/** Checks the values a build carries. Throws on a bad one: a malformed build must not run. */
export function readEnvironment(name: unknown, config: unknown) {
  const ENV_NAME = DesktopEnvName.parse(name);
  return {
    ENV_NAME,
    CONFIG: DesktopEnvConfig.parse(config),
    DEBUG_TOOLS_ENABLED: ENV_NAME !== "production",
  };
}
