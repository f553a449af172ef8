/**
 * The keyboard-focus look: a soft ring with a crisp edge. The edge carries the contrast that the
 * half-transparent ring alone doesn't reach.
 */
export const FOCUS_RING =
  "outline-none focus-visible:outline-solid focus-visible:outline-1 focus-visible:outline-offset-0 focus-visible:outline-ring focus-visible:ring-[3px] focus-visible:ring-ring/50";
