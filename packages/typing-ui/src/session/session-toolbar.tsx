/*
 * Draws the corner buttons: a switch for the on-screen keyboard while a run is armed or running,
 * and a close button when the host passes onClose. The switch reads and flips a flag in the typing
 * store, while closing is left to the host's callback. Both are drawn by ToolbarButton, which uses
 * one label for the tooltip and the accessible name.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import {
  Button,
  Icon,
  type IconName,
  Tooltip,
  TooltipContent,
  TooltipTrigger,
} from "@quillfield/design-system";
import type { ComponentProps } from "react";
import { useTyping } from "../store/typing-store-context";

export interface SessionToolbarProps {
  /** The host's way out; without it there is none. */
  onClose?: (() => void) | undefined;
  closeLabel?: string | undefined;
  closeId?: AnalyticsControl | undefined;
}

/** The corner of every typing screen. */
export function SessionToolbar({
  onClose,
  closeLabel = "Close",
  closeId = AnalyticsControl.TypingClose,
}: SessionToolbarProps) {
  const isTyping = useTyping(({ phase }) => phase === "armed" || phase === "running");
  const keyboardVisible = useTyping((state) => state.keyboardVisible);
  const toggleKeyboard = useTyping((state) => state.toggleKeyboard);
  // Without a run and without a way out the bar would be an empty box.
  if (!isTyping && !onClose) return null;
  return (
    <div className="flex items-center gap-1">
      {isTyping && (
        <ToolbarButton
          icon="keyboard"
          label="On-screen keyboard"
          analyticsId={AnalyticsControl.TypingToggleKeyboard}
          aria-pressed={keyboardVisible}
          className="aria-pressed:bg-accent aria-pressed:text-primary"
          // Typing goes on: the press must not take the focus from the hidden input.
          onMouseDown={(event) => event.preventDefault()}
          onClick={toggleKeyboard}
        />
      )}
      {isTyping && onClose && <div className="mx-1 h-5 w-px bg-border" />}
      {onClose && (
        <ToolbarButton icon="close" label={closeLabel} analyticsId={closeId} onClick={onClose} />
      )}
    </div>
  );
}

/**
 * The remaining props are spread last, so a caller can replace the variant, the size or even the
 * aria-label set here.
 */
function ToolbarButton({
  icon,
  label,
  ...props
}: ComponentProps<typeof Button> & { icon: IconName; label: string }) {
  return (
    <Tooltip>
      <TooltipTrigger>
        <Button variant="ghost" size="icon-sm" aria-label={label} {...props}>
          <Icon name={icon} size="sm" />
        </Button>
      </TooltipTrigger>
      <TooltipContent side="bottom">{label}</TooltipContent>
    </Tooltip>
  );
}
