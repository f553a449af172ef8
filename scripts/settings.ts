import { homedir } from "node:os";
import { join } from "node:path";
import packageFile from "../package.json" with { type: "json" };

export const environments = ["local", "staging", "production"] as const;
export type EnvironmentName = (typeof environments)[number];

/** The port that the local service listens on, and that a local build calls once it runs. */
export const servicePort = Number(process.env.QUILLFIELD_SERVICE_PORT || 4870);

/** What a build carries of its environment; the app checks it again when it loads. */
export function buildSettings(name: EnvironmentName) {
  const local = "http://127.0.0.1:4870";
  const addresses = {
    local: { apiBaseUrl: local, webBaseUrl: local, protocolScheme: "quillfield-local" },
    staging: {
      apiBaseUrl: "https://api.staging.quillfield.app",
      webBaseUrl: "https://staging.quillfield.app",
      protocolScheme: "quillfield-staging",
    },
    production: {
      apiBaseUrl: "https://api.quillfield.app",
      webBaseUrl: "https://quillfield.app",
      protocolScheme: "quillfield",
    },
  };
  return { ...addresses[name], clientId: "desktop" };
}

/** What a build calls itself in the usage data. */
export const buildVersion = () => ({
  version: packageFile.version,
  build: process.env.QUILLFIELD_BUILD_NUMBER ?? "0",
});

/** Where a build sends usage data. Without a measurement id it sends none, whatever the user says. */
export const ga4Settings = () => ({
  measurementId: process.env.QUILLFIELD_GA4_MEASUREMENT_ID ?? "",
  apiSecret: process.env.QUILLFIELD_GA4_API_SECRET ?? "",
  endpoint: "https://www.google-analytics.com/mp/collect",
});

export type Ga4BuildSettings = ReturnType<typeof ga4Settings>;

/** Where the local service keeps its data: with the user's other applications, not in the checkout. */
export function serviceDataFolder() {
  if (process.env.QUILLFIELD_SERVICE_DATA) return process.env.QUILLFIELD_SERVICE_DATA;
  const folders: Partial<Record<NodeJS.Platform, string>> = {
    darwin: join(homedir(), "Library", "Application Support"),
    win32: process.env.APPDATA,
  };
  const linux = process.env.XDG_DATA_HOME || join(homedir(), ".local", "share");
  return join(folders[process.platform] ?? linux, "quillfield-service");
}
