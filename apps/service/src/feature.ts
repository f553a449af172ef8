import type { LocalDatabase } from "@quillfield/db";
import type { AccountHub } from "./accounts/account-hub";
import type { Route, SocketRoute } from "./http/route";
import type { PresenceHub } from "./presence/presence-hub";

/** What every feature is built from. */
export interface FeatureContext {
  database: LocalDatabase["db"];
  hub: AccountHub;
  presence: PresenceHub;
  /** For what is no table: keystroke logs, files. */
  dataFolder: string;
  /** Random, one for each data folder. */
  secret: string;
  /** The scheme of the app's own links. */
  protocolScheme: string;
  now: () => number;
  coachWordMs: number;
}

export interface Feature {
  routes: Route[];
  sockets?: SocketRoute[];
  /** Puts what everybody shares in place; runs at every start. */
  seed?: () => void;
  /** Gives a new account something to find. */
  welcome?: (userId: string) => void;
  /** Ends what runs by itself, before the database closes. */
  stop?: () => void;
}
