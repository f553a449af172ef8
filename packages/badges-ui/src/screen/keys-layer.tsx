import { cn } from "@quillfield/design-system";

/** Two rows of key caps, the second moved by half a key, which repeat without a seam. */
const TILE = encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="88" fill="none" stroke="#000" stroke-width="1.5"><rect x="4" y="4" width="36" height="36" rx="9"/><rect x="-18" y="48" width="36" height="36" rx="9"/><rect x="26" y="48" width="36" height="36" rx="9"/></svg>',
);

/** Decorates a band or a card behind its medal, in the background that its class gives it. */
export const KeysLayer = ({ className }: { className?: string }) => (
  <div
    aria-hidden="true"
    className={cn("pointer-events-none absolute inset-0 -z-10", className)}
    style={{ maskImage: `url("data:image/svg+xml,${TILE}")`, maskPosition: "center" }}
  />
);
