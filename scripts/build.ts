import { join } from "node:path";
import { parseArgs } from "node:util";
import { buildChanged } from "./build-changed.ts";
import type { Target } from "./build-targets.ts";
import { root } from "./root.ts";
import type { EnvironmentName } from "./settings.ts";

const { values, positionals } = parseArgs({
  options: {
    environment: { type: "string", default: "local" },
    electron: { type: "boolean" },
  },
  allowPositionals: true,
});
const targets: Target[] = values.electron
  ? ["main", "bridge", "renderer"]
  : ["main", "bridge", "renderer", "service"];
const name = values.electron ? `electron-${values.environment}` : "app";
await buildChanged(
  {
    outFolder: join(root, "dist", name),
    environment: values.environment as EnvironmentName,
    electron: values.electron,
  },
  positionals.length > 0 ? (positionals as Target[]) : targets,
);
