import { join } from "node:path";
import { createAccessSnapshot } from "./core/access-snapshot";
import { createLocalDatabase } from "./database/local-database";
import { createCustomTextStore } from "./sessions/custom-text-store";
import { createSessionStore } from "./sessions/session-store";

/** Every local store behind a getter that builds it on first use, all on one connection. */
export function createStores(userDataFolder: () => string) {
  const { lazyStore } = createLocalDatabase(userDataFolder);
  return {
    lazySessionStore: lazyStore(({ raw, folder }) =>
      createSessionStore({ raw, logsDir: join(folder, "logs") }),
    ),
    lazyCustomTextStore: lazyStore(({ raw }) => createCustomTextStore(raw)),
    lazyAccessSnapshot: lazyStore(({ raw }) => createAccessSnapshot(raw)),
  };
}
