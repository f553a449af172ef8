/*
 * Answers the page's academy calls from the local store and exchanges progress with the service
 * around them. A progress call first tries to take in the service's answer and then reads the
 * store, so it also works offline. The recording calls share record, which writes locally, checks
 * that the owner is still the active profile and then posts the same input. The dashboard and the
 * attempts of a lesson are read from the store alone. A store access that throws is logged and
 * answered with an empty result or false.
 */
import {
  AcademyLessonInput,
  AcademyProgressResponse,
  type AcademyProgressResult,
  AcademyRecordAttemptInput,
  AcademyRecordChapterInput,
  AcademyRecordResumeInput,
  AcademyRecordTheoryInput,
} from "@quillfield/validators/academy";
import { type CallChannel, IPC } from "@quillfield/validators/ipc";
import type { z } from "zod";
import { fetchRecord, isAccepted } from "../core/api-client";
import { askFor } from "../core/ask-for";
import { handle, handleRequest } from "../core/handle";
import type { ActiveContext, Identity } from "../core/identity";
import type { SignedFetch } from "../core/signed-fetch";
import { noDashboard, readDashboard, toSummary } from "./academy-dashboard";
import { PATH_BY_KIND } from "./academy-flush";
import type { AcademyOutboxKind } from "./academy-outbox";
import type { AcademyStore } from "./academy-store";
import { fileAttempt } from "./file-attempt";
import { foldLegacyChapter } from "./legacy-chapter";
import { loadSpecs } from "./load-specs";

const noProgress = (): AcademyProgressResult => ({ lessons: [], chapters: [], everFetched: false });

export function mountAcademyIpc({
  signedFetch,
  store,
  identity: { lastKnownContext, resolveIdentity, watch: watchIdentity, withFixedProfile },
}: {
  signedFetch: SignedFetch;
  store: () => AcademyStore;
  identity: Pick<Identity, "lastKnownContext" | "resolveIdentity" | "watch" | "withFixedProfile">;
}): void {
  handleRequest(IPC.academyProgress, async () => {
    // The page's next calls need them, and the service takes its time.
    void loadSpecs();
    // Taken before the first await, so that a change of user during the identity lookup or the
    // fetch is noticed.
    const watch = watchIdentity();
    const owner = await resolveIdentity();
    if (!owner) return noProgress();
    const { userId, contextId } = owner;
    // Has a try of its own, so that a failure to store the answer still leaves the page with what
    // was stored before.
    try {
      await askFor(owner, { watch, withFixedProfile }, async () => {
        const answer = await fetchRecord(
          signedFetch,
          "/api/academy/progress",
          AcademyProgressResponse,
        );
        // Without a usable answer, or when someone else has signed in meanwhile, nothing is
        // written and the stored rows stand.
        if (!answer || !watch.isSameUser()) return;
        store().replaceProgress(userId, contextId, answer.lessons);
        store().replaceChapterProgress(userId, contextId, answer.chapters);
        // Comes last: if one of the replacements throws, the user isn't marked as fetched on the
        // strength of half an answer.
        store().markEverFetched(userId);
      });
    } catch (error) {
      console.error("[academy] the service's progress was not stored", error);
    }
    // Reached whether or not the service answered. The result is read back from the store and not
    // taken from the answer, because replacing merges in what the service hasn't heard of yet.
    try {
      const lessons = store().readProgress(userId, contextId);
      const chapters = store().readChapterProgress(userId, contextId);
      return {
        ...foldLegacyChapter({ lessons, chapters }),
        everFetched: store().hasEverFetched(userId),
      };
    } catch (error) {
      console.error("[academy] mirror read failed", error);
      return noProgress();
    }
  });

  /**
   * Answers a call that records something: here first, where it is queued for the service as well,
   * and then at once on the service, so that the page's next look at the progress finds it there.
   */
  function record<Schema extends z.ZodType>(
    channel: CallChannel<z.input<Schema>, boolean>,
    { kind, input, failure }: { kind: AcademyOutboxKind; input: Schema; failure: string },
    write: (owner: ActiveContext, input: z.output<Schema>) => boolean | Promise<boolean>,
  ): void {
    handle(channel, { input, empty: false }, async (payload) => {
      const watch = watchIdentity();
      // At once: the window may close before the service has answered who is using the app.
      const owner = lastKnownContext() ?? (await resolveIdentity());
      if (!owner) return false;
      try {
        // A write that returns false has recorded nothing, so the service isn't told either.
        if (!(await write(owner, payload))) return false;
      } catch (error) {
        console.error(`[academy] ${failure}`, error);
        return false;
      }
      // A last known owner was good enough for the local write, but sending needs the profile that
      // is active now. An owner that was just resolved isn't looked up again.
      const active = owner.isLastKnown ? await resolveIdentity() : owner;
      // What the active profile can't take waits in the queue for its own.
      if (active?.userId !== owner.userId || active.contextId !== owner.contextId) return true;
      const body = JSON.stringify(payload);
      // The outcome isn't looked at. The row is queued already, so a failed post is made up for by
      // a later flush, and true tells the page that the write was kept here.
      await askFor(active, { watch, withFixedProfile }, () =>
        isAccepted(signedFetch, PATH_BY_KIND[kind], { method: "POST", body }),
      );
      return true;
    });
  }

  // Goes through fileAttempt, which is also what recovery at the start uses for an attempt whose
  // run was stored but not yet credited.
  record(
    IPC.academyRecordAttempt,
    {
      kind: "attempt",
      input: AcademyRecordAttemptInput,
      failure: "local attempt write failed",
    },
    (owner, attempt) => fileAttempt(store(), owner, attempt),
  );

  record(
    IPC.academyRecordTheory,
    { kind: "theory", input: AcademyRecordTheoryInput, failure: "local theory write failed" },
    ({ userId, contextId }, theory) => {
      store().recordTheory({ userId, contextId, ...theory });
      return true;
    },
  );

  record(
    IPC.academyRecordChapter,
    { kind: "chapter", input: AcademyRecordChapterInput, failure: "local chapter write failed" },
    ({ userId, contextId }, chapter) => {
      store().recordChapter({ userId, contextId, ...chapter });
      return true;
    },
  );

  record(
    IPC.academyRecordResume,
    { kind: "resume", input: AcademyRecordResumeInput, failure: "resume write failed" },
    async ({ userId, contextId }, resume) => {
      const { specByOrdinal } = await loadSpecs();
      // A lesson without a spec is turned away before the write, so no progress row and no queue
      // entry come about for it.
      if (!specByOrdinal(resume.lessonOrdinal)) return false;
      store().recordResume({ userId, contextId, ...resume });
      return true;
    },
  );

  handleRequest(IPC.academyDashboard, async () => {
    // The page has just asked for the progress, and the service with it who is using the app.
    const owner = lastKnownContext() ?? (await resolveIdentity());
    if (!owner) return noDashboard();
    try {
      return readDashboard(store(), owner);
    } catch (error) {
      console.error("[academy] dashboard fold failed", error);
      return noDashboard();
    }
  });

  handle(
    IPC.academyLessonAttempts,
    { input: AcademyLessonInput, empty: [] },
    async ({ lessonOrdinal }) => {
      // Unlike the dashboard, this waits for the identity to be resolved and doesn't settle for
      // the last known profile.
      const owner = await resolveIdentity();
      if (!owner) return [];
      try {
        return store().readAttempts(owner.userId, owner.contextId, lessonOrdinal).map(toSummary);
      } catch (error) {
        console.error("[academy] attempt read failed", error);
        return [];
      }
    },
  );
}
