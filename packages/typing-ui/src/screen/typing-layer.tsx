import type { AnalyticsSheet } from "@quillfield/analytics";
import { rememberFocus } from "@quillfield/design-system";
import {
  type ReactNode,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { createPortal } from "react-dom";

interface TypingLayerProps {
  /** Its accessible name. */
  label: string;
  analyticsSheet: AnalyticsSheet;
  /** Told of Escape, before anything else hears of it. Something else may also ask for the shell. */
  onClose: (event?: KeyboardEvent) => void;
  /** Where the focus belongs once the layer has gone; without it, where it was before. */
  focusAfter?: () => HTMLElement | null;
  children: ReactNode;
}

const openLayers = new Set<() => void>();

/** Nothing in the shell can take the focus while a layer is open. */
function coverShell(): void {
  const shell = document.getElementById("root");
  if (shell) shell.inert = openLayers.size > 0;
}

/** Shows the shell again, whatever is being typed. */
export function closeTypingLayers(): void {
  for (const close of [...openLayers]) close();
}

/** Covers the whole window, the shell's own chrome included, with something to type. */
export function TypingLayer({
  label,
  analyticsSheet,
  onClose,
  focusAfter,
  children,
}: TypingLayerProps) {
  useRegistered(onClose);
  useEscape(onClose);
  const layer = useLayerFocus(focusAfter);
  return createPortal(
    <div
      ref={layer}
      role="dialog"
      aria-modal="true"
      tabIndex={-1}
      aria-label={label}
      data-analytics-sheet={analyticsSheet}
      className="fixed inset-0 z-40 flex flex-col bg-background outline-none"
    >
      {children}
    </div>,
    document.body,
  );
}

function useRegistered(onClose: TypingLayerProps["onClose"]): void {
  const close = useEffectEvent(onClose);
  // Before the effects of a screen that is drawn at the same time.
  useLayoutEffect(() => {
    const closeLayer = () => close();
    openLayers.add(closeLayer);
    coverShell();
    return () => void openLayers.delete(closeLayer);
  }, []);
}

function useEscape(onClose: TypingLayerProps["onClose"]): void {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => {
      // During a composition Escape belongs to the input method.
      if (event.key === "Escape" && !event.isComposing) close(event);
    };
    // First in line: an open tooltip would keep the key to itself.
    window.addEventListener("keydown", onKeyDown, { capture: true });
    return () => window.removeEventListener("keydown", onKeyDown, { capture: true });
  }, []);
}

/** Takes the focus into the layer, and gives it back afterwards. */
function useLayerFocus(focusAfter: TypingLayerProps["focusAfter"]) {
  // Read while drawing: by the time of the effect the layer has taken the focus.
  const [giveBack] = useState(rememberFocus);
  const giveBackFocus = useEffectEvent(() => {
    const element = focusAfter?.();
    if (element) element.focus();
    else giveBack();
  });
  const layer = useRef<HTMLDivElement>(null);
  useEffect(() => {
    // While what is to be typed loads, the layer has nothing else to focus.
    if (!layer.current?.contains(document.activeElement)) layer.current?.focus();
    return () => {
      // Another layer may have opened before this one has gone.
      coverShell();
      giveBackFocus();
    };
  }, []);
  return layer;
}
