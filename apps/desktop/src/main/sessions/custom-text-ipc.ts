import { CustomTextIdInput, CustomTextRememberInput } from "@quillfield/validators/custom-texts";
import { IPC } from "@quillfield/validators/ipc";
import { handle, handleRequest } from "../core/handle";
import type { ActiveContext } from "../core/identity";
import type { CustomTextStore } from "./custom-text-store";

export function registerCustomTextIpc({
  store,
  resolveIdentity,
}: {
  store: CustomTextStore;
  /** The active context or, while the service can't be asked, the last known one. */
  resolveIdentity: () => Promise<ActiveContext | null>;
}): void {
  /** Does the work for whoever is using the app; `empty` when that is nobody or the work fails. */
  async function forUser<Answer>(
    name: string,
    empty: Answer,
    work: (context: ActiveContext) => Answer,
  ): Promise<Answer> {
    try {
      const context = await resolveIdentity();
      return context ? work(context) : empty;
    } catch (error) {
      console.error(`[custom-text] ${name} failed`, error);
      return empty;
    }
  }

  handleRequest(IPC.customTextList, async () => {
    const context = await resolveIdentity();
    return context ? store.list(context.userId, context.organizationId) : [];
  });

  handle(IPC.customTextRemember, { input: CustomTextRememberInput, empty: null }, ({ text }) =>
    forUser("remember", null, ({ userId, organizationId }) =>
      store.remember({ userId, organizationId, body: text }),
    ),
  );

  handle(IPC.customTextDelete, { input: CustomTextIdInput, empty: false }, ({ id }) =>
    forUser("delete", false, ({ userId, organizationId }) =>
      store.remove(userId, organizationId, id),
    ),
  );
}
