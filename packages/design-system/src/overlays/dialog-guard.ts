import type { Dialog } from "@base-ui/react/dialog";
import {
  createContext,
  type Ref,
  type RefObject,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
} from "react";

export interface DialogGuard {
  /** Whether this wish to close must not reach the dialog's owner. */
  keepsOpen: (details: Dialog.Root.ChangeEventDetails) => boolean;
}

export const DialogGuardContext = createContext<RefObject<DialogGuard | null> | null>(null);

const SURFACES = ["dialog-content", "select-content", "popover-content"]
  .map((slot) => `[data-slot='${slot}'][data-open]`)
  .join();

/** Whether another surface lies over this one. They enter the document in the order they open. */
function isCovered(surface: Element | null): boolean {
  if (!surface) return false;
  const open = document.querySelectorAll(SURFACES);
  return open.item(open.length - 1) !== surface || surface.closest("[inert]") != null;
}

/**
 * Keeps a dialog open while a later surface lies over it: what the user presses there is outside
 * this dialog, but not meant for it. Answers the reference to put on the dialog's surface.
 */
export function useDialogGuard(
  guard: RefObject<DialogGuard | null> | null,
  onInteractOutside: ((event: Event) => void) | undefined,
  callerRef: Ref<HTMLDivElement> | undefined,
) {
  const surface = useRef<HTMLDivElement | null>(null);
  const wasCoveredAtPress = useRef(false);

  // Sampled in the capture phase: by the time the press is handled the upper surface may be gone.
  useEffect(() => {
    const sample = () => {
      wasCoveredAtPress.current = isCovered(surface.current);
    };
    window.addEventListener("pointerdown", sample, true);
    window.addEventListener("keydown", sample, true);
    return () => {
      window.removeEventListener("pointerdown", sample, true);
      window.removeEventListener("keydown", sample, true);
    };
  }, []);

  useImperativeHandle(
    guard,
    () => ({
      keepsOpen: ({ reason, event }) => {
        if (reason === "escape-key") return wasCoveredAtPress.current;
        if (reason !== "outside-press" && reason !== "focus-out") return false;
        const outside = new CustomEvent("interactoutside", { cancelable: true, detail: event });
        onInteractOutside?.(outside);
        return outside.defaultPrevented || wasCoveredAtPress.current;
      },
    }),
    [onInteractOutside],
  );

  return useCallback(
    (element: HTMLDivElement | null) => {
      surface.current = element;
      if (typeof callerRef === "function") return callerRef(element);
      if (callerRef) callerRef.current = element;
    },
    [callerRef],
  );
}
