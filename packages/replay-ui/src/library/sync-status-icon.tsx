/*
 * Shows a run's sync status as a small symbol with words for it. The label serves as tooltip and
 * as the name for screen readers, which would otherwise read out the symbol itself.
 */
import type { SyncStatus } from "@quillfield/validators/sessions";

const SYNC_STATUS_META: Readonly<Record<SyncStatus, { icon: string; label: string }>> = {
  local: { icon: "💾", label: "Local only" },
  synced: { icon: "☁\uFE0F", label: "Synced to cloud" },
  syncing: { icon: "⟳", label: "Sync in progress" },
  failed: { icon: "⚠\uFE0F", label: "Sync failed" },
};

export const syncStatusMeta = (status: SyncStatus) => SYNC_STATUS_META[status];

export function SyncStatusIcon({ status }: { status: SyncStatus }) {
  const { icon, label } = syncStatusMeta(status);
  return (
    // Darker on a light ground, where the white of a cloud would be lost.
    <span
      role="img"
      aria-label={label}
      title={label}
      className="brightness-75 contrast-125 dark:filter-none"
    >
      {icon}
    </span>
  );
}
