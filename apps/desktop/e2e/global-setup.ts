import { createServer } from "node:net";
import { join } from "node:path";
import type { TestProject } from "vitest/node";
import { buildChanged } from "../../../scripts/build-changed.ts";
import { root } from "../../../scripts/root.ts";

declare module "vitest" {
  interface ProvidedContext {
    /** The folder of the built app. */
    build: string;
    /** For each worker the port on which its machines have their service. */
    servicePorts: number[];
  }
}

/** Ports that nobody uses, each another. */
async function freePorts(count: number) {
  const servers = Array.from({ length: count }, () => createServer());
  const ports = await Promise.all(
    servers.map(async (server) => {
      await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
      const address = server.address();
      if (!address || typeof address === "string") throw new Error("No free port");
      return address.port;
    }),
  );
  await Promise.all(servers.map((server) => new Promise((resolve) => server.close(resolve))));
  return ports;
}

/** Where the built app sends usage data: nowhere, unless a test answers for it. */
export const USAGE_HOST = "usage.invalid";

const ga4 = {
  measurementId: "G-TEST",
  apiSecret: "a secret",
  endpoint: `http://${USAGE_HOST}/mp/collect`,
};

export default async function setup(project: TestProject) {
  const folder = join(root, "dist", "test");
  await buildChanged({ outFolder: folder, environment: "local", ga4 });
  project.provide("build", folder);
  project.provide("servicePorts", await freePorts(project.config.maxWorkers));
}
