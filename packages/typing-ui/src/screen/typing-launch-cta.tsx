/*
 * Draws a button with an icon and a label that calls onLaunch when clicked, with defaults for
 * label, icon and size. The other accepted button props are passed on as they are.
 */
import { Button, type ButtonProps, Icon, type IconName } from "@quillfield/design-system";

export interface TypingLaunchCtaProps
  extends Pick<ButtonProps, "size" | "variant" | "className" | "analyticsId" | "analyticsValue"> {
  onLaunch: () => void;
  label?: string;
  icon?: IconName;
}

/** The button with which other screens start a run. */
export function TypingLaunchCta({
  onLaunch,
  label = "Start typing",
  icon = "keyboard",
  size = "lg",
  ...props
}: TypingLaunchCtaProps) {
  return (
    <Button size={size} onClick={onLaunch} {...props}>
      <Icon name={icon} size="sm" />
      {label}
    </Button>
  );
}
