import { AnalyticsControl, type AnalyticsSheet } from "@quillfield/analytics";
import {
  Button,
  CONTROL_BASE,
  cn,
  Dialog,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
  Label,
} from "@quillfield/design-system";
import { type ComponentProps, type ReactNode, useId } from "react";

export interface DialogProps {
  open: boolean;
  onClose: () => void;
}

interface FormDialogProps extends DialogProps {
  title: ReactNode;
  description?: string;
  analyticsSheet: AnalyticsSheet;
  className?: string;
  /** Drawn anew for each opening: whatever it holds starts over. */
  children: ReactNode;
}

export const FormDialog = ({
  open,
  onClose,
  title,
  description,
  analyticsSheet,
  className = "max-w-md",
  children,
}: FormDialogProps) => (
  <Dialog open={open} onOpenChange={(next) => !next && onClose()}>
    <DialogContent
      analyticsSheet={analyticsSheet}
      // The same margin on both sides, also where the form is long enough to scroll.
      className={cn("[scrollbar-gutter:stable_both-edges]", className)}
    >
      <DialogHeader>
        <DialogTitle>{title}</DialogTitle>
        {description && <DialogDescription>{description}</DialogDescription>}
      </DialogHeader>
      {children}
    </DialogContent>
  </Dialog>
);

interface DialogFormProps {
  busy: boolean;
  canSubmit: boolean;
  submitLabel: string;
  analyticsId: AnalyticsControl;
  onSubmit: () => void;
  onClose: () => void;
  children: ReactNode;
}

/** The fields of a dialog with the two buttons below them. */
export const DialogForm = ({
  busy,
  canSubmit,
  submitLabel,
  analyticsId,
  onSubmit,
  onClose,
  children,
}: DialogFormProps) => (
  <form
    className="flex flex-col gap-5"
    // The button tells whether the form is complete; the browser's own rules are stricter.
    noValidate
    onSubmit={(event) => {
      event.preventDefault();
      // Enter in a field sends the form whatever its button says.
      if (!busy && canSubmit) onSubmit();
    }}
  >
    {children}
    <DialogFooter>
      <Button
        type="button"
        variant="ghost"
        disabled={busy}
        analyticsId={AnalyticsControl.LeaguesThrowdownsModalCancel}
        onClick={onClose}
      >
        Cancel
      </Button>
      <Button type="submit" disabled={busy || !canSubmit} analyticsId={analyticsId}>
        {submitLabel}
      </Button>
    </DialogFooter>
  </form>
);

export const ErrorLine = ({ children }: { children: string | null }) => (
  <p role="alert" className="text-destructive text-sm empty:hidden">
    {children}
  </p>
);

interface FieldProps {
  label: string;
  help?: ReactNode;
  children: (id: string) => ReactNode;
}

export function Field({ label, help, children }: FieldProps) {
  const id = useId();
  return (
    <div className="flex min-w-0 flex-col gap-2">
      <Label htmlFor={id}>{label}</Label>
      {children(id)}
      {help && <p className="text-muted-foreground text-xs leading-relaxed">{help}</p>}
    </div>
  );
}

export const TextArea = ({ className, ...props }: ComponentProps<"textarea">) => (
  <textarea className={cn(CONTROL_BASE, "block resize-y py-2.5", className)} {...props} />
);
