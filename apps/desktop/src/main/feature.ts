import type { AppContext } from "./app-context";

/** What a feature wants to hear of. Nobody waits for an answer but the sync. */
export interface FeatureHooks {
  /** After a lapse, the same user may only have come back. */
  onSignedIn?(userId: string): void;
  /** Somebody has left for good, or was replaced by the one who signs in next. */
  onSignedOut?(): void;
  /** The main window has the focus again. */
  onFocus?(): void;
  /** Pushes local work to the service. Runs at every sync, behind the one of the typed runs. */
  onSyncTick?(): Promise<unknown>;
  /** The app is about to quit. */
  stop?(): void;
}

/** Mounts the calls of one feature, when the app starts; most have nothing more to hear of. */
export type Feature = ((context: AppContext) => FeatureHooks) | ((context: AppContext) => void);
