import { Icon } from "@quillfield/design-system";

/** The product's sign, in its gold whatever the theme. */
export const BrandMark = ({ size }: { size: number }) => (
  <span
    className="inline-flex shrink-0 items-center justify-center rounded-md bg-brand text-brand-foreground"
    style={{ width: size, height: size }}
  >
    <Icon name="keyboard" size={Math.round(size * 0.65)} />
  </span>
);
