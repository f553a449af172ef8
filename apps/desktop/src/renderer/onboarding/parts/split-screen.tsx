import { cn } from "@quillfield/design-system";
import type { ReactNode } from "react";

interface SplitScreenProps {
  left: ReactNode;
  right: ReactNode;
  gap?: number;
  leftWidth?: number;
  leftClassName?: string;
}

/** What is asked on the left, and what it is about on the right. */
export const SplitScreen = ({
  left,
  right,
  gap = 72,
  leftWidth = 432,
  leftClassName,
}: SplitScreenProps) => (
  <div className="flex size-full items-center px-[72px] pb-6" style={{ gap }}>
    <div className={cn("flex shrink-0 flex-col gap-6", leftClassName)} style={{ width: leftWidth }}>
      {left}
    </div>
    <div className="min-w-0 flex-1">{right}</div>
  </div>
);
