import { join } from "node:path";
import { parseArgs } from "node:util";
import { buildChanged } from "./build-changed.ts";
import { root } from "./root.ts";
import type { EnvironmentName } from "./settings.ts";

const { values } = parseArgs({
  options: {
    environment: { type: "string", default: "local" },
    electron: { type: "boolean", default: false },
  },
});
const name = values.electron ? `electron-${values.environment}` : "app";
await buildChanged(
  {
    outFolder: join(root, "dist", name),
    environment: values.environment as EnvironmentName,
    electron: values.electron,
  },
  values.electron ? ["main", "bridge", "renderer"] : undefined,
);
