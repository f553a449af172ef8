/*
 * Passes its caller's props on after its own, so size can be overridden, while className is merged
 * with the key's classes.
 */
import { Button, type ButtonProps, cn } from "@quillfield/design-system";

interface KeycapButtonProps extends ButtonProps {
  /**
   * Chooses the key's face: the primary colour by default, the plain one for "outline".
   */
  variant?: "default" | "outline";
}

/** A button that looks, and gives, like a key. */
export const KeycapButton = ({ variant = "default", className, ...props }: KeycapButtonProps) => (
  <Button
    size="lg"
    variant={variant}
    className={cn(
      "keycap h-12 shadow-(--keycap-shadow) rounded-[10px] px-6 [--keycap-depth:3px]",
      "not-disabled:active:translate-y-0.5 not-disabled:active:scale-100 not-disabled:active:[--keycap-depth:1px]",
      variant === "outline" ? "keycap-plain" : "font-semibold [--keycap-face:var(--primary)]",
      className,
    )}
    {...props}
  />
);
