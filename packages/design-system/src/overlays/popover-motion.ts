/** How a floating surface comes out of its anchor and goes away again. */
export const POPOVER_MOTION = [
  "transition-[opacity,scale,translate] duration-base ease-entrance",
  "data-starting-style:scale-95 data-starting-style:opacity-0",
  "data-[side=bottom]:data-starting-style:-translate-y-1 data-[side=top]:data-starting-style:translate-y-1",
  "data-[side=left]:data-starting-style:translate-x-1 data-[side=right]:data-starting-style:-translate-x-1",
  "data-ending-style:scale-95 data-ending-style:opacity-0 data-ending-style:duration-fast data-ending-style:ease-exit",
].join(" ");
