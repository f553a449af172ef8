/*
 * Hosts the toasts raised through the toast function exported beside it, which reaches the mounted
 * host without a provider or props. The library's own styling is switched off, so the class names
 * here make up the look of a toast.
 */
import { Toaster as Toasts } from "sonner";
import { Icon } from "../controls/icon";

export { toast } from "sonner";

/** Hosts every toast of the window: mount it once. */
export function Toaster() {
  // A second mounted host would show the same toasts again. Width comes from the library's --width
  // variable, which the toast class has to apply itself once unstyled is set.
  return (
    <Toasts
      position="bottom-right"
      gap={10}
      // Above the foot of a screen, where the buttons that lead on are.
      offset={{ right: 20, bottom: 80 }}
      icons={{
        success: <Icon name="success" size={18} className="text-success" />,
        info: <Icon name="info" size={18} className="text-muted-foreground" />,
        warning: <Icon name="warning" size={18} className="text-warning" />,
        error: <Icon name="error" size={18} className="text-destructive" />,
      }}
      toastOptions={{
        unstyled: true,
        classNames: {
          toast:
            "flex w-(--width) items-start gap-3 rounded-lg font-sans! border bg-popover p-4 text-popover-foreground text-sm shadow-lg",
          icon: "mt-px shrink-0",
          content: "flex min-w-0 flex-1 flex-col gap-1",
          title: "font-medium leading-snug",
          description: "text-muted-foreground leading-snug",
          actionButton:
            "-my-1 h-8 shrink-0 self-center rounded-md bg-primary px-3 font-medium text-primary-foreground text-xs transition-colors hover:bg-primary/90",
        },
      }}
    />
  );
}
