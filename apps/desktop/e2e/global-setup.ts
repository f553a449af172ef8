import { createServer } from "node:net";
import { join } from "node:path";
import type { ProvidedContext } from "vitest";
import type { TestProject } from "vitest/node";
import { buildChanged } from "../../../scripts/build-changed.ts";
import { root } from "../../../scripts/root.ts";

declare module "vitest" {
  interface ProvidedContext {
    /**
     * For each worker the folder of a built app, and the port on which that one looks for its
     * service.
     */
    builds: { folder: string; servicePort: number }[];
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

/** Builds the app for each worker, set to a port that nobody else uses. */
export default async function setup(project: TestProject) {
  const builds: ProvidedContext["builds"] = [];
  for (let worker = 1; worker <= project.config.maxWorkers; worker += 1) {
    const servicePort = await freePort();
    const folder = join(root, "dist", `test-${worker}`);
    await buildChanged({ outFolder: folder, environment: "local", servicePort, ga4 }, [
      "main",
      "bridge",
      "renderer",
    ]);
    builds.push({ folder, servicePort });
  }
  project.provide("builds", builds);
}
