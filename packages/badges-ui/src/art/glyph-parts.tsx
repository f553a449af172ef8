import type { ReactNode } from "react";

/** Ink is the drawing's own colour, the accent its tone's, and the plate's colour cuts holes. */
type Paint = "ink" | "accent" | "cut";

const LINE = {
  ink: "qf-g-line",
  accent: "qf-g-line qf-g-line-acc",
  cut: "qf-g-line qf-g-line-cut",
} as const;
const FILL = { ink: "qf-g-ink", accent: "qf-g-acc", cut: "qf-g-cut" } as const;

interface LineProps {
  d: string;
  paint?: Paint;
  width?: 3 | 4 | 7 | 9;
  dashes?: string;
}

export const Line = ({ d, paint = "ink", width, dashes }: LineProps) => (
  // As a style: the medal's style sheet would win over an attribute.
  <path
    className={LINE[paint]}
    d={d}
    strokeDasharray={dashes}
    style={width && { strokeWidth: width }}
  />
);

export const Fill = ({ d, paint = "accent" }: Pick<LineProps, "d" | "paint">) => (
  <path className={FILL[paint]} d={d} />
);

interface LabelProps {
  y: number;
  size: number;
  accent?: boolean;
  children: string;
}

export const Label = ({ y, size, accent, children }: LabelProps) => (
  <text className={accent ? "qf-g-num qf-g-num-acc" : "qf-g-num"} x={80} y={y} fontSize={size}>
    {children}
  </text>
);

/** A number over a rule. */
export const num = (text: string, size = 30): ReactNode => (
  <>
    <Label y={90} size={size}>
      {text}
    </Label>
    <Line paint="accent" d="M58 104H102" />
  </>
);
