import type { Database } from "better-sqlite3";
import { openOrRenew } from "./open-or-renew";

interface OpenedDatabase {
  raw: Database;
  folder: string;
}

/**
 * The one database of the process, opened on first use: everything that any account stores on this
 * machine. A failure to open or to migrate it throws, and the next use tries again.
 */
export function createLocalDatabase(userDataFolder: () => string) {
  let opened: OpenedDatabase | null = null;

  const open = () => {
    if (!opened) {
      const folder = userDataFolder();
      opened = { raw: openOrRenew(folder), folder };
    }
    return opened;
  };

  return {
    /** A getter that builds its store on the first call and answers the same one ever after. */
    lazyStore<Store extends object>(build: (database: OpenedDatabase) => Store): () => Store {
      let store: Store | null = null;
      return () => {
        store ??= build(open());
        return store;
      };
    },
  };
}
