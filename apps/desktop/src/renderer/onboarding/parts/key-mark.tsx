import { cn } from "@quillfield/design-system";

interface KeyMarkProps {
  /** The length of its sides. */
  size: number;
  pressing?: boolean;
  /** In the product's gold, whatever the theme. */
  brand?: boolean;
  className?: string;
}

/** The product's initial, on a key. */
export const KeyMark = ({ size, pressing, brand, className }: KeyMarkProps) => (
  <span
    aria-hidden="true"
    className={cn(
      "keycap grid shrink-0 place-items-center rounded-[24%] font-bold font-display leading-none",
      brand
        ? "text-brand-foreground [--keycap-face:var(--brand)]"
        : "text-primary-foreground [--keycap-face:var(--primary)]",
      pressing && "keycap-pressing",
      className,
    )}
    style={{ width: size, height: size, fontSize: size * 0.56 }}
  >
    Q
  </span>
);
