import type { ReactNode } from "react";

interface FigurePlateProps {
  title: string;
  viewBox: string;
  ground: string;
  children?: ReactNode;
}

/** A drawing as wide as its column, on a light ground in both colour modes. */
export function FigurePlate({ title, viewBox, ground, children }: FigurePlateProps) {
  return (
    <svg
      role="img"
      aria-label={title}
      viewBox={viewBox}
      className="block h-auto w-full rounded-xl border font-sans"
      style={{ backgroundColor: ground }}
    >
      {children}
    </svg>
  );
}
