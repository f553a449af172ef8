/*
 * Shows the active profile in a select and asks the main process to change it. The selected value
 * is derived from the account, so a choice shows only after the switch was accepted and the
 * account refreshed. The store's `switching` flag locks the control meanwhile, and a refusal or an
 * error ends in the alert.
 */
import { AnalyticsControl, AnalyticsEvent, analytics } from "@quillfield/analytics";
import { getApi, useAccount } from "@quillfield/app-state";
import {
  Select,
  SelectContent,
  SelectItem,
  SelectTrigger,
  SelectValue,
} from "@quillfield/design-system";
import { useState } from "react";
import { useActiveProfile } from "./use-active-profile";

/** Stands for the personal profile among the organisations' ids. */
const PERSONAL = "personal";

/** Chooses the profile that the user practises in: their own, or that of an organisation. */
export function AccountModeSwitcher() {
  const account = useActiveProfile();
  const switching = useAccount((state) => state.switching);
  const [failed, setFailed] = useState(false);
  const active = account?.activeOrganizationId ?? null;
  const organizations = account?.organizations ?? [];
  // Also false for the personal profile, whose id is null; the extra item below therefore checks
  // for null as well.
  const isListed = organizations.some(({ id }) => id === active);

  const switchTo = async (target: string | null) => {
    // Read afresh from the store, as the rendered value may be stale when two choices come in
    // quick succession.
    const { switching, setSwitching, refresh } = useAccount.getState();
    if (switching || target === active) return;
    setFailed(false);
    setSwitching(true);
    try {
      // `false` is a refusal, while a failed call throws; both show the same alert.
      if (await getApi().app.setActiveOrganization(target)) {
        analytics.track(AnalyticsEvent.ProfileSwitched, {
          to: target === null ? "personal" : "organization",
        });
        await refresh();
      } else {
        setFailed(true);
      }
    } catch {
      setFailed(true);
    } finally {
      // Runs after the refresh too, so the select stays locked until the new profile is there.
      setSwitching(false);
    }
  };

  return (
    <div className="flex items-center gap-3">
      {failed && (
        <p role="alert" className="whitespace-nowrap text-destructive text-sm">
          Switch failed — try again
        </p>
      )}
      <Select
        value={active ?? PERSONAL}
        disabled={switching}
        analyticsId={AnalyticsControl.AccountModeSelect}
        onValueChange={(value) => void switchTo(value === PERSONAL ? null : value)}
      >
        <SelectTrigger size="sm" aria-label="Account" className="max-w-64">
          <SelectValue />
        </SelectTrigger>
        <SelectContent>
          <SelectItem value={PERSONAL}>👤 Personal</SelectItem>
          {organizations.map(({ id, name }) => (
            <SelectItem key={id} value={id}>
              🏢 {name}
            </SelectItem>
          ))}
          {active !== null && !isListed && <SelectItem value={active}>🏢 {active}</SelectItem>}
        </SelectContent>
      </Select>
    </div>
  );
}
