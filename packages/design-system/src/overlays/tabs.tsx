/*
 * Tabs whose changes take one of two paths: a choice made by the user goes through the reporting
 * handler, while a move the primitive makes by itself goes straight to the caller. List, triggers
 * and panels find each other through the root, which pairs a trigger with the panel of the same
 * value.
 */
import { Tabs as TabsPrimitive } from "@base-ui/react/tabs";
import { type AnalyticsControl, SelectControl, useReportingHandler } from "@quillfield/analytics";
import type { ComponentProps } from "react";
import { cn } from "../cn";
import { FOCUS_RING } from "../controls/focus-ring";

/**
 * Narrows className to a plain string, as the primitives also accept a function of their state.
 */
type Styled<Props> = Omit<Props, "className"> & { className?: string };

type TabsProps = Omit<
  Styled<ComponentProps<typeof TabsPrimitive.Root>>,
  "value" | "defaultValue" | "onValueChange"
> & {
  value?: string;
  defaultValue?: string;
  onValueChange?: (value: string) => void;
  analyticsId?: AnalyticsControl | null;
};

export function Tabs({ onValueChange, analyticsId, className, ...props }: TabsProps) {
  // Built around onValueChange, so the handler below calls one or the other; calling both would
  // tell the caller twice.
  const handleChange = useReportingHandler(
    analyticsId,
    SelectControl.Tab,
    onValueChange,
    (value) => value,
  );
  return (
    <TabsPrimitive.Root
      data-slot="tabs"
      onValueChange={(value: string, details) => {
        // The primitive also moves the choice by itself, when a tab disappears or is disabled.
        if (details.reason === "none") handleChange?.(value);
        else onValueChange?.(value);
      }}
      className={cn("flex flex-col gap-4", className)}
      {...props}
    />
  );
}

export function TabsList({
  className,
  ...props
}: Styled<ComponentProps<typeof TabsPrimitive.List>>) {
  // With activateOnFocus, the arrow keys choose each tab they land on, so onValueChange also runs
  // for tabs passed on the way.
  return (
    <TabsPrimitive.List
      data-slot="tabs-list"
      activateOnFocus
      className={cn(
        "inline-flex h-10 w-fit items-center gap-1 rounded-lg bg-muted p-1 text-muted-foreground",
        className,
      )}
      {...props}
    />
  );
}

export function TabsTrigger({
  className,
  ...props
}: Styled<ComponentProps<typeof TabsPrimitive.Tab>>) {
  // Fills the list's inner height: 40px less 4px of padding at either end leaves 32px.
  return (
    <TabsPrimitive.Tab
      data-slot="tabs-trigger"
      className={cn(
        "inline-flex h-full items-center justify-center gap-1.5 whitespace-nowrap rounded-md px-3 font-medium text-sm transition-colors hover:text-foreground",
        "data-active:bg-background data-active:text-foreground data-active:shadow-sm dark:data-active:bg-input/45 data-disabled:pointer-events-none data-disabled:opacity-50",
        FOCUS_RING,
        className,
      )}
      {...props}
    />
  );
}

export function TabsContent({
  className,
  ...props
}: Styled<ComponentProps<typeof TabsPrimitive.Panel>>) {
  // Carries a focus ring because the open panel can itself take keyboard focus.
  return (
    <TabsPrimitive.Panel
      data-slot="tabs-content"
      className={cn("rounded-md", FOCUS_RING, className)}
      {...props}
    />
  );
}
