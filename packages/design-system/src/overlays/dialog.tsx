import { Dialog as DialogPrimitive } from "@base-ui/react/dialog";
import { AnalyticsControl, type AnalyticsSheet } from "@quillfield/analytics";
import {
  type ComponentProps,
  type ReactNode,
  type RefObject,
  useContext,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import { type AsChildProps, renderAsChild } from "../as-child";
import { cn } from "../cn";
import { FOCUS_RING } from "../controls/focus-ring";
import { Icon } from "../controls/icon";
import { rememberFocus } from "../focus/remember-focus";
import { type DialogGuard, DialogGuardContext, useDialogGuard } from "./dialog-guard";
import { hasFastGraphics } from "./has-fast-graphics";

interface DialogProps {
  open: boolean;
  /** Called with false when the user dismisses the dialog; the caller decides. */
  onOpenChange?: (open: boolean) => void;
  children?: ReactNode;
}

export function Dialog({ open, onOpenChange, children }: DialogProps) {
  const guard = useRef<DialogGuard | null>(null);
  return (
    <DialogGuardContext.Provider value={guard}>
      <DialogPrimitive.Root
        open={open}
        onOpenChange={(next, details) => {
          if (!next && guard.current?.keepsOpen(details)) {
            details.cancel();
            return;
          }
          onOpenChange?.(next);
        }}
      >
        {children}
      </DialogPrimitive.Root>
    </DialogGuardContext.Provider>
  );
}

export const DialogPortal = DialogPrimitive.Portal;

export function DialogClose({
  asChild,
  children,
  ...props
}: Omit<ComponentProps<typeof DialogPrimitive.Close>, "render"> & AsChildProps) {
  return (
    <DialogPrimitive.Close
      data-slot="dialog-close"
      {...props}
      {...renderAsChild({ asChild, children })}
    />
  );
}

export function DialogOverlay({
  className,
  ...props
}: Omit<ComponentProps<typeof DialogPrimitive.Backdrop>, "className"> & { className?: string }) {
  return (
    <DialogPrimitive.Backdrop
      data-slot="dialog-overlay"
      forceRender
      className={cn(
        "fixed inset-0 z-50 bg-black/50 transition-opacity duration-base ease-standard data-ending-style:opacity-0 data-starting-style:opacity-0 data-ending-style:duration-fast",
        hasFastGraphics() && "backdrop-blur-[2px]",
        className,
      )}
      {...props}
    />
  );
}

type DialogContentProps = Omit<
  ComponentProps<typeof DialogPrimitive.Popup>,
  "className" | "finalFocus"
> & {
  className?: string;
  /** The sheet that this dialog is reported as. */
  analyticsSheet?: AnalyticsSheet;
  showCloseButton?: boolean;
  /** Told of a press or a focus move outside; prevent its default to keep the dialog open. */
  onInteractOutside?: (event: Event) => void;
  /** Told before the focus returns to where it was; prevent its default to leave it alone. */
  onCloseAutoFocus?: (event: Event) => void;
  finalFocus?: ComponentProps<typeof DialogPrimitive.Popup>["finalFocus"];
};

export function DialogContent({
  analyticsSheet,
  showCloseButton = true,
  onInteractOutside,
  onCloseAutoFocus,
  finalFocus,
  className,
  children,
  ref,
  ...props
}: DialogContentProps) {
  const surfaceRef = useDialogGuard(useContext(DialogGuardContext), onInteractOutside, ref);
  const giveBackFocus = useRef(() => {});
  const returnFocus = useMemo(() => {
    if (finalFocus !== undefined) return finalFocus;
    return () => {
      const event = new Event("closeautofocus", { cancelable: true });
      onCloseAutoFocus?.(event);
      // By itself, the primitive knows no neighbour of a control that has gone meanwhile. The page
      // behind the dialog can be focused again once all of this has run.
      if (!event.defaultPrevented) queueMicrotask(giveBackFocus.current);
      return false;
    };
  }, [onCloseAutoFocus, finalFocus]);

  return (
    <DialogPortal>
      <DialogOverlay />
      <DialogPrimitive.Popup
        ref={surfaceRef}
        data-slot="dialog-content"
        data-analytics-sheet={analyticsSheet}
        finalFocus={returnFocus}
        className={cn(
          "fixed top-1/2 left-1/2 z-50 grid max-h-[calc(100dvh-2rem)] w-[calc(100%-2rem)] max-w-lg -translate-x-1/2 -translate-y-1/2 gap-5 overflow-y-auto scroll-pb-20 rounded-xl border bg-popover p-6 text-popover-foreground shadow-2xl outline-none",
          "transition-[opacity,scale,translate] duration-base ease-entrance",
          "data-starting-style:-translate-y-[calc(50%-8px)] data-starting-style:scale-95 data-starting-style:opacity-0",
          "data-ending-style:-translate-y-[calc(50%-8px)] data-ending-style:scale-95 data-ending-style:opacity-0 data-ending-style:duration-fast data-ending-style:ease-exit",
          className,
        )}
        {...props}
      >
        <FocusKeeper giveBack={giveBackFocus} />
        {children}
        {showCloseButton && (
          <DialogPrimitive.Close
            data-slot="dialog-close"
            data-analytics={AnalyticsControl.DialogClose}
            className={cn(
              "absolute end-4 top-4 inline-flex size-8 items-center justify-center rounded-md text-muted-foreground transition-colors hover:bg-accent hover:text-accent-foreground disabled:pointer-events-none",
              FOCUS_RING,
            )}
          >
            <Icon name="close" size={16} />
            <span className="sr-only">Close</span>
          </DialogPrimitive.Close>
        )}
      </DialogPrimitive.Popup>
    </DialogPortal>
  );
}

/** Notes what had the focus when the dialog opened. */
function FocusKeeper({ giveBack }: { giveBack: RefObject<() => void> }) {
  const marker = useRef<HTMLSpanElement>(null);
  // Read while drawing: by the time of the effect something in the dialog may have the focus.
  const [restore] = useState(rememberFocus);
  useLayoutEffect(() => {
    const dialog = marker.current?.parentElement;
    giveBack.current = () => {
      const { activeElement, body } = document;
      // Another dialog may have opened in the place of this one.
      if (activeElement === body || dialog?.contains(activeElement)) restore();
    };
  }, [giveBack, restore]);
  return <span ref={marker} hidden />;
}

export function DialogHeader({ className, ...props }: ComponentProps<"div">) {
  return (
    <div
      data-slot="dialog-header"
      className={cn("flex flex-col gap-1.5 pe-10", className)}
      {...props}
    />
  );
}

export function DialogTitle({
  className,
  ...props
}: Omit<ComponentProps<typeof DialogPrimitive.Title>, "className"> & { className?: string }) {
  return (
    <DialogPrimitive.Title
      data-slot="dialog-title"
      className={cn("font-display font-semibold text-lg leading-tight", className)}
      {...props}
    />
  );
}

export function DialogDescription({
  className,
  ...props
}: Omit<ComponentProps<typeof DialogPrimitive.Description>, "className"> & {
  className?: string;
}) {
  return (
    <DialogPrimitive.Description
      data-slot="dialog-description"
      className={cn("text-muted-foreground text-sm leading-relaxed", className)}
      {...props}
    />
  );
}

/**
 * What may be longer than the dialog, and scrolls up to the dialog's edges; a line then sets it off
 * from the header.
 */
export function DialogBody({ className, children, ...props }: ComponentProps<"div">) {
  return (
    <div data-slot="dialog-body" className="@container flex min-h-0 min-w-0 flex-col">
      <div
        className={cn(
          "-mx-6 -mt-2 -mb-6 min-h-0 overflow-y-auto rounded-b-xl ps-6 pt-2 pb-6 -outline-offset-2 [container-type:scroll-state]",
          "before:-ms-6 before:-mt-2 before:-top-2 before:sticky before:z-10 before:mb-[7px] before:block before:h-px before:[@container_scroll-state(scrollable:top)]:bg-border",
          className,
        )}
        {...props}
      >
        {/* As wide as the header, whatever the scrollbar takes of the margin. */}
        <div className="w-[100cqw]">{children}</div>
      </div>
    </div>
  );
}

/** Stays in reach, however long the form above it is: a line then sets it off. */
export function DialogFooter({ className, ...props }: ComponentProps<"div">) {
  return (
    <div
      data-slot="dialog-footer"
      className={cn(
        "-mx-6 -mt-4 -mb-6 sticky -bottom-6 flex flex-col-reverse gap-2 bg-popover px-6 pt-4 pb-6 [container-type:scroll-state] sm:flex-row sm:justify-end",
        "before:absolute before:inset-x-0 before:top-0 before:h-px before:[@container_scroll-state(stuck:bottom)]:bg-border",
        className,
      )}
      {...props}
    />
  );
}
