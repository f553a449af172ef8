import { createAccessSnapshot } from "./core/access-snapshot";
import { createLocalDatabase } from "./database/local-database";

/** Every local store behind a getter that builds it on first use, all on one connection. */
export function createStores(userDataFolder: () => string) {
  const { lazyStore } = createLocalDatabase(userDataFolder);
  return {
    lazyAccessSnapshot: lazyStore(({ raw }) => createAccessSnapshot(raw)),
  };
}
