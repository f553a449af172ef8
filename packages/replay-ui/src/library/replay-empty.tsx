import type { ReactNode } from "react";

export interface ReplayEmptyProps {
  title: string;
  description: string;
  action?: ReactNode;
}

export function ReplayEmpty({ title, description, action }: ReplayEmptyProps) {
  return (
    <div className="flex flex-col items-center gap-1.5 rounded-xl border border-dashed px-6 py-20 text-center">
      <p className="font-semibold">{title}</p>
      <p className="text-muted-foreground text-sm">{description}</p>
      {action && <div className="mt-4">{action}</div>}
    </div>
  );
}
