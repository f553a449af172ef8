import type { ReactElement, ReactNode } from "react";

export interface AsChildProps {
  /** Lends the part's behaviour and look to its single child instead of an element of its own. */
  asChild?: boolean;
  children?: ReactNode;
}

/** `asChild` in the form that the primitives take: the child becomes the element they render. */
export const renderAsChild = ({ asChild, children }: AsChildProps) =>
  asChild ? { render: children as ReactElement<Record<string, unknown>> } : { children };
