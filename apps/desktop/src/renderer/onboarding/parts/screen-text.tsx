/*
 * Holds the text styles that the onboarding screens share, as stateless components. Each passes
 * the caller's className to cn after its own classes.
 */
import { cn } from "@quillfield/design-system";
import type { ReactNode } from "react";

interface TextProps {
  className?: string;
  children?: ReactNode;
}

/** The heading that also names the dialog. */
export const ScreenTitle = ({ id, className, children }: TextProps & { id: string }) => (
  <h1
    id={id}
    className={cn(
      "text-balance font-display font-semibold text-[2.625rem] leading-[1.08] tracking-tight",
      className,
    )}
  >
    {children}
  </h1>
);

export const ScreenBody = ({ className, children }: TextProps) => (
  <p className={cn("text-pretty text-lg text-muted-foreground leading-relaxed", className)}>
    {children}
  </p>
);

export const ScreenCaption = ({ className, children }: TextProps) => (
  <p className={cn("text-pretty text-muted-foreground text-sm leading-relaxed", className)}>
    {children}
  </p>
);

/**
 * Takes its element from the caller, since the same small capitals serve as a section's heading or
 * as mere decoration: SentList asks for an "h2", while DataGate keeps the "div".
 */
export const ScreenLabel = ({
  as: Element = "div",
  className,
  children,
}: TextProps & { as?: "div" | "h2" | "legend" | "span" }) => (
  <Element
    className={cn(
      "font-bold text-[0.6875rem] text-muted-foreground uppercase tracking-[0.14em]",
      className,
    )}
  >
    {children}
  </Element>
);
