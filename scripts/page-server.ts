import { createServer } from "vite";
import { type BuildOptions, rendererConfig } from "./build-targets.ts";

/** Serves the app's page from its sources and reloads it on every change. */
export async function startPageServer(options: BuildOptions) {
  const server = await createServer({
    ...rendererConfig(options),
    base: "/",
    server: { host: "127.0.0.1", port: 4880 },
  });
  await server.listen();
  const url = server.resolvedUrls?.local[0];
  if (!url) throw new Error("The page server has no address");
  return { url, close: () => server.close() };
}
