import { cn } from "../cn";
import { Button, type ButtonProps } from "./button";

interface FilterButtonProps extends Omit<ButtonProps, "variant" | "aria-pressed"> {
  isPressed: boolean;
}

/** One of a row of buttons that each narrow what a list shows. */
export const FilterButton = ({ isPressed, className, ...props }: FilterButtonProps) => (
  <Button
    variant="outline"
    size="sm"
    aria-pressed={isPressed}
    className={cn("aria-pressed:border-primary aria-pressed:bg-primary/10", className)}
    {...props}
  />
);
