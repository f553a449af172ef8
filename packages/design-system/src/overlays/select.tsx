/*
 * Wraps the select primitive so that callers deal in plain strings and hear of real changes alone.
 * A press on an item reaches the handler in Select, which drops empty and repeated choices and
 * passes the rest on through the reporting handler. The labels for the closed trigger are read
 * from the children that SelectContent later draws, so the items have to be findable in that tree
 * or be described by labels.
 */
import { Select as SelectPrimitive } from "@base-ui/react/select";
import { type AnalyticsControl, SelectControl, useReportingHandler } from "@quillfield/analytics";
import { type ComponentProps, type ReactNode, useRef } from "react";
import { cn } from "../cn";
import { CONTROL_BASE, CONTROL_SIZES, type ControlSize } from "../controls/control-base";
import { Icon } from "../controls/icon";
import { POPOVER_MOTION } from "./popover-motion";
import { readSelectItems } from "./read-select-items";

interface SelectProps<Value extends string> {
  /** The chosen item; an empty text shows the placeholder. */
  value?: Value;
  defaultValue?: Value;
  onValueChange?: (value: Value) => void;
  disabled?: boolean;
  name?: string;
  analyticsId?: AnalyticsControl | null;
  /**
   * What the trigger shows for each value. Read from the `SelectItem`s by default; needed only
   * where a component of the caller's own renders them.
   */
  labels?: Readonly<Record<string, ReactNode>>;
  children?: ReactNode;
}

export function Select<Value extends string = string>({
  value,
  defaultValue,
  onValueChange,
  analyticsId,
  labels,
  children,
  ...props
}: SelectProps<Value>) {
  // Remembers the last choice while the caller leaves value undefined, so that a repeated press
  // can be told from a change. With defaultValue "a", pressing "b" is passed on and stored;
  // pressing "b" again is dropped. It is a ref because nothing drawn here depends on it.
  const chosen = useRef(defaultValue);
  const handleChange = useReportingHandler(
    analyticsId,
    SelectControl.Option,
    onValueChange,
    (next) => next,
  );
  // An empty labels object still counts as given and switches off reading the children. The value
  // may be "" in the comparison below, since ?? falls back for null and undefined alone.
  return (
    <SelectPrimitive.Root<Value>
      items={labels ? { ...labels } : readSelectItems(children)}
      // The primitive knows an empty choice as null, and an undefined value as uncontrolled.
      value={value === "" ? null : value}
      defaultValue={defaultValue}
      onValueChange={(next) => {
        // The primitive also tells of a press on the option that is chosen already.
        if (next === null || next === (value ?? chosen.current)) return;
        // Stored before the handler runs, so the ref is current even if the handler throws. While
        // value is set the ref is not consulted: a caller that keeps "a" after a press on "b" is
        // told of "b" again at the next press.
        chosen.current = next;
        handleChange?.(next);
      }}
      {...props}
    >
      {children}
    </SelectPrimitive.Root>
  );
}

type SelectTriggerProps = Omit<ComponentProps<typeof SelectPrimitive.Trigger>, "className"> & {
  className?: string;
  size?: ControlSize;
};

export function SelectTrigger({
  size = "default",
  className,
  children,
  ...props
}: SelectTriggerProps) {
  // The group class lets the arrow turn when the trigger itself is marked as open. The text needs
  // min-w-0 to shrink below its natural width; without it a long label would push the arrow out
  // instead of being truncated.
  return (
    <SelectPrimitive.Trigger
      data-slot="select-trigger"
      className={cn(
        CONTROL_BASE,
        CONTROL_SIZES[size],
        "group inline-flex items-center justify-between gap-2 text-start data-placeholder:text-muted-foreground",
        className,
      )}
      {...props}
    >
      <span className="min-w-0 flex-1 truncate">{children}</span>
      <Icon
        name="expand"
        size={16}
        className="text-muted-foreground transition-transform duration-fast ease-standard group-data-popup-open:rotate-180"
      />
    </SelectPrimitive.Trigger>
  );
}

export const SelectValue = SelectPrimitive.Value;

type SelectContentProps = Omit<ComponentProps<typeof SelectPrimitive.Popup>, "className"> & {
  className?: string;
  /** "popper" places the list beside the trigger, "item-aligned" lays the chosen item over it. */
  position?: "popper" | "item-aligned";
};

const SCROLL_ARROW =
  "sticky z-10 flex h-6 w-full cursor-default items-center justify-center bg-popover text-muted-foreground";

export function SelectContent({
  position = "popper",
  className,
  children,
  ...props
}: SelectContentProps) {
  // The list is at least as wide as its trigger but not below 8rem: with a 16px root, a 90px
  // trigger gets 128px and a 200px trigger gets 200px. Its layer, z-50, ranks above the z-40 of a
  // popover that it may be opened from.
  return (
    <SelectPrimitive.Portal>
      <SelectPrimitive.Positioner
        alignItemWithTrigger={position === "item-aligned"}
        sideOffset={4}
        align="start"
        className="z-50 outline-none"
      >
        <SelectPrimitive.Popup
          data-slot="select-content"
          className={cn(
            "max-h-(--available-height) min-w-[max(8rem,var(--anchor-width))] origin-(--transform-origin) overflow-y-auto overscroll-contain rounded-md border bg-popover text-popover-foreground shadow-lg outline-none",
            POPOVER_MOTION,
            className,
          )}
          {...props}
        >
          <SelectPrimitive.ScrollUpArrow className={cn(SCROLL_ARROW, "top-0")}>
            <Icon name="expand" size={16} className="rotate-180" />
          </SelectPrimitive.ScrollUpArrow>
          <SelectPrimitive.List className="p-1">{children}</SelectPrimitive.List>
          <SelectPrimitive.ScrollDownArrow className={cn(SCROLL_ARROW, "bottom-0")}>
            <Icon name="expand" size={16} />
          </SelectPrimitive.ScrollDownArrow>
        </SelectPrimitive.Popup>
      </SelectPrimitive.Positioner>
    </SelectPrimitive.Portal>
  );
}

type SelectItemProps = Omit<ComponentProps<typeof SelectPrimitive.Item>, "className" | "value"> & {
  className?: string;
  /**
   * Has to be a string: readSelectItems recognises an item by that, and would otherwise search the
   * item's children for further items.
   */
  value: string;
};

export function SelectItem({ className, children, ...props }: SelectItemProps) {
  // The end padding of 2rem keeps text clear of the check mark, which is positioned absolutely and
  // takes no room: 8px of inset and 16px of icon leave 8px between them.
  return (
    <SelectPrimitive.Item
      data-slot="select-item"
      className={cn(
        "relative flex w-full cursor-default select-none items-center gap-2 rounded-sm py-2 ps-2 pe-8 text-sm outline-none transition-colors duration-instant",
        "data-highlighted:bg-accent data-highlighted:text-accent-foreground data-disabled:pointer-events-none data-disabled:opacity-50",
        className,
      )}
      {...props}
    >
      <SelectPrimitive.ItemText>{children}</SelectPrimitive.ItemText>
      <SelectPrimitive.ItemIndicator className="absolute end-2 inline-flex">
        <Icon name="check" size={16} />
      </SelectPrimitive.ItemIndicator>
    </SelectPrimitive.Item>
  );
}
