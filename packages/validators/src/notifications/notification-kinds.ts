/** A kind that isn't durable is shown once and kept nowhere. */
export const NOTIFICATION_KINDS: ReadonlyMap<string, { readonly durable: boolean }> = new Map([
  ["throwdown_starting", { durable: false }],
  ["system_maintenance", { durable: true }],
  ["org_announcement", { durable: true }],
]);

/** A kind that this build has never heard of is kept. */
export const isDurableKind = (kind: string): boolean =>
  NOTIFICATION_KINDS.get(kind)?.durable ?? true;
