import { createServer } from "node:net";
import { join } from "node:path";
import type { TestProject } from "vitest/node";
import { buildChanged } from "../../../scripts/build-changed.ts";
import { root } from "../../../scripts/root.ts";

declare module "vitest" {
  interface ProvidedContext {
    /** The built app's folder, and the port on which it looks for its service. */
    built: { folder: string; servicePort: number };
  }
}

async function freePort() {
  const server = createServer();
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  const address = server.address();
  await new Promise((resolve) => server.close(resolve));
  if (!address || typeof address === "string") throw new Error("No free port");
  return address.port;
}

/** Where the built app sends usage data: nowhere, unless a test answers for it. */
export const USAGE_HOST = "usage.invalid";

const ga4 = {
  measurementId: "G-TEST",
  apiSecret: "a secret",
  endpoint: `http://${USAGE_HOST}/mp/collect`,
};

/** Builds the app once for all tests, set to a port that nobody else uses. */
export default async function setup(project: TestProject) {
  const servicePort = Number(process.env.QUILLFIELD_TEST_PORT) || (await freePort());
  const folder = join(root, "dist", process.env.QUILLFIELD_TEST_BUILD || "test");
  await buildChanged({ outFolder: folder, environment: "local", servicePort, ga4 }, [
    "main",
    "bridge",
    "renderer",
  ]);
  project.provide("built", { folder, servicePort });
}
