/*
 * Connects the course to the app: recovered run credits are filed as attempts, while the IPC
 * handlers and the flush share the same lazily made store. Recovery isn't awaited, so startup goes
 * on meanwhile, and the flush runs on each sync tick.
 */
import { AcademyRecordAttemptInput } from "@quillfield/validators/academy";
import type { AppContext } from "../app-context";
import type { FeatureHooks } from "../feature";
import { createAcademyFlush } from "./academy-flush";
import { mountAcademyIpc } from "./academy-ipc";
import { createAcademyStore } from "./academy-store";
import { fileAttempt } from "./file-attempt";

export function startAcademy(context: AppContext): FeatureHooks {
  const { lazyStore, signedFetch, identity } = context;
  const store = lazyStore(({ raw }) => createAcademyStore(raw));
  void context.runCredits.recover("academy", AcademyRecordAttemptInput, (owner, attempt) =>
    fileAttempt(store(), owner, attempt),
  );
  mountAcademyIpc({ store, signedFetch, identity });
  const { runOnce } = createAcademyFlush({ store, signedFetch, identity });
  return { onSyncTick: runOnce };
}
