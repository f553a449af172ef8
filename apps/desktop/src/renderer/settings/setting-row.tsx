/*
 * Lays out settings as rows and names the control in each one. The visible label is a plain
 * paragraph with no tie to the control, so SettingRow passes the texts down by context, and a
 * control has to spread useRowLabelling() onto its element to be named.
 */
import type { AnalyticsControl } from "@quillfield/analytics";
import { Switch } from "@quillfield/design-system";
import { createContext, type ReactNode, useContext, useId, useMemo } from "react";

interface RowLabelling {
  "aria-label"?: string;
  "aria-describedby"?: string;
}

/**
 * Outside a row the empty default applies, and a control simply gets no attributes from here.
 */
const RowContext = createContext<RowLabelling>({});

/** Names a control after the row that it stands in. */
export const useRowLabelling = (): RowLabelling => useContext(RowContext);

interface SettingRowProps {
  label: string;
  description?: string;
  /** The control, at the row's end. */
  children: ReactNode;
}

export function SettingRow({ label, description, children }: SettingRowProps) {
  const descriptionId = useId();
  // Memoised so that readers of the context don't render again when the texts are unchanged.
  // Without a description there is no id to point to, as its paragraph isn't rendered.
  const labelling = useMemo(
    () => ({ "aria-label": label, "aria-describedby": description && descriptionId }),
    [label, description, descriptionId],
  );
  return (
    <div className="flex flex-wrap items-start justify-between gap-x-10 gap-y-3">
      <div className="min-w-0 max-w-lg flex-1 basis-56 text-pretty">
        <p className="font-medium text-sm">{label}</p>
        {description && (
          <p id={descriptionId} className="mt-1 text-muted-foreground text-sm leading-relaxed">
            {description}
          </p>
        )}
      </div>
      <div className="shrink-0">
        <RowContext value={labelling}>{children}</RowContext>
      </div>
    </div>
  );
}

interface ToggleRowProps {
  label: string;
  description: string;
  checked: boolean;
  disabled?: boolean;
  onChange: (checked: boolean) => void;
  analyticsId: AnalyticsControl;
}

export function ToggleRow({ label, description, onChange, ...props }: ToggleRowProps) {
  return (
    <SettingRow label={label} description={description}>
      <RowSwitch onCheckedChange={onChange} {...props} />
    </SettingRow>
  );
}

/**
 * A component of its own because the context must be read below SettingRow; ToggleRow itself
 * stands above that provider. Props come last, so an explicit label wins over the row's.
 */
const RowSwitch = (props: Parameters<typeof Switch>[0]) => (
  <Switch {...useRowLabelling()} {...props} />
);

/** Options that apply only under another choice. */
export function SettingGroup({ label, children }: { label?: string; children: ReactNode }) {
  return (
    <div className="flex flex-col gap-7 border-s ps-6">
      {label && <SectionHeading>{label}</SectionHeading>}
      {children}
    </div>
  );
}

export const SectionHeading = ({ children }: { children: string }) => (
  <h3 className="font-medium text-muted-foreground text-xs uppercase tracking-wider">{children}</h3>
);
