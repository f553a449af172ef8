import { cn } from "@quillfield/design-system";
import type { ReactNode } from "react";

interface RiseProps {
  /** How long after it is shown, in milliseconds. */
  delay?: number;
  as?: "div" | "span" | "p";
  className?: string;
  children?: ReactNode;
}

/** Lets a part of a screen rise into its place. */
export const Rise = ({ delay = 0, as: Element = "div", className, children }: RiseProps) => (
  <Element
    className={cn("rise", Element === "span" && "inline-block", className)}
    style={{ animationDelay: `${delay}ms` }}
  >
    {children}
  </Element>
);
