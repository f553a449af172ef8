import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import type { DevtoolsPipe } from "./devtools-pipe";

interface Extension {
  name: string;
  permissions?: string[];
  /** The script that runs in the background, for as long as the browser sees a use for it. */
  worker: string;
}

/** Puts a small extension of the app's own into the running browser and answers its id. */
export async function loadExtension(
  pipe: DevtoolsPipe,
  profileFolder: string,
  { name, permissions = [], worker }: Extension,
): Promise<string> {
  const manifest = {
    manifest_version: 3,
    name,
    version: "1",
    permissions,
    background: { service_worker: "worker.js" },
  };
  const path = join(profileFolder, `${name}-extension`);
  mkdirSync(path, { recursive: true });
  writeFileSync(join(path, "manifest.json"), JSON.stringify(manifest));
  writeFileSync(join(path, "worker.js"), worker);
  const { id } = await pipe.browser.send("Extensions.loadUnpacked", { path });
  return id;
}
