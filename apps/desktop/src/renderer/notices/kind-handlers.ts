import type { Notification } from "@quillfield/validators/notifications";

type KindHandler = (notification: Notification) => void;

const handlers = new Map<string, KindHandler>();

/** Says what opening a notification of this kind does. The last one registered holds. */
export function registerKind(kind: string, handler: KindHandler): void {
  handlers.set(kind, handler);
}

export const handlerFor = (kind: string): KindHandler | undefined => handlers.get(kind);

/** A race that starts is entered from its notice. */
export function registerThrowdownKind({ route }: { route: (raceId: string) => void }): void {
  registerKind("throwdown_starting", ({ action }) => {
    if (action?.kind === "open_throwdown") route(action.throwdownId);
  });
}
