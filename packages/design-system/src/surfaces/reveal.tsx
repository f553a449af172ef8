import { Collapsible } from "@base-ui/react/collapsible";
import type { ReactNode } from "react";
import { cn } from "../cn";

interface RevealProps {
  show: boolean;
  className?: string;
  children?: ReactNode;
}

/** Shows its content while `show` is true, unfolding it and folding it away again. */
export function Reveal({ show, className, children }: RevealProps) {
  return (
    <Collapsible.Root open={show} className="contents">
      <Collapsible.Panel
        data-slot="reveal"
        // Clipped with a margin, so that focus rings at the content's edge stay whole.
        className="h-(--collapsible-panel-height) overflow-clip transition-[height,opacity] duration-base ease-standard [overflow-clip-margin:4px] data-ending-style:h-0 data-starting-style:h-0 data-ending-style:opacity-0 data-starting-style:opacity-0"
      >
        <div className={cn(className)}>{children}</div>
      </Collapsible.Panel>
    </Collapsible.Root>
  );
}
