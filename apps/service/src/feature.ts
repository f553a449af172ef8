import type { LocalDatabase } from "@quillfield/db";
import type { AccountHub } from "./accounts/account-hub";
import type { Route, SocketRoute } from "./http/route";

/** What every feature is built from. */
export interface FeatureContext {
  database: LocalDatabase["db"];
  hub: AccountHub;
  /** For what is no table: keystroke logs, files. */
  dataFolder: string;
  /** Random, one for each data folder. */
  secret: string;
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
