/*
 * Draws an on/off switch and reports each change to analytics. A change runs from the primitive to
 * the reporting handler, which is given the caller's callback along with the id. Whether the
 * switch is controlled is up to the props passed through to the primitive.
 */
import { Switch as SwitchPrimitive } from "@base-ui/react/switch";
import { type AnalyticsControl, SelectControl, useReportingHandler } from "@quillfield/analytics";
import type { ComponentProps } from "react";
import { cn } from "../cn";
import { FOCUS_RING } from "./focus-ring";

type SwitchProps = Omit<
  ComponentProps<typeof SwitchPrimitive.Root>,
  "className" | "onCheckedChange"
> & {
  className?: string;
  onCheckedChange?: (checked: boolean) => void;
  analyticsId?: AnalyticsControl | null;
};

export function Switch({ className, onCheckedChange, analyticsId, ...props }: SwitchProps) {
  // The state after the change is itself the reported value, so switching off reports false.
  const handleChange = useReportingHandler(
    analyticsId,
    SelectControl.Toggle,
    onCheckedChange,
    (checked) => checked,
  );
  // The arrow function passes on the new state alone and drops the primitive's further argument.
  // The remaining props come last, so a caller can replace the data-slot.
  return (
    <SwitchPrimitive.Root
      data-slot="switch"
      onCheckedChange={(checked) => handleChange?.(checked)}
      className={cn(
        "peer inline-flex h-5 w-9 shrink-0 cursor-pointer items-center rounded-full border border-transparent bg-input p-px transition-colors data-checked:border-primary data-checked:bg-primary",
        "data-disabled:cursor-not-allowed data-disabled:opacity-50",
        FOCUS_RING,
        className,
      )}
      {...props}
    >
      <SwitchPrimitive.Thumb className="block size-4 rounded-full bg-background shadow-xs transition-transform data-checked:translate-x-4 rtl:data-checked:-translate-x-4" />
    </SwitchPrimitive.Root>
  );
}
