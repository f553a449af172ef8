import { AnimatePresence, type HTMLMotionProps, motion } from "motion/react";
import type { ReactNode } from "react";
import { DURATION, EASE } from "../motion";
import { useReducedMotion } from "../use-media-query";

/**
 * Lets the `AnimatedListItem`s directly inside it, each with a key of its own, animate as they
 * enter and leave. It draws no element: put it inside the list, the table body or the grid.
 */
export function AnimatedList({ children }: { children?: ReactNode }) {
  return <AnimatePresence initial={false}>{children}</AnimatePresence>;
}

const ELEMENTS = { div: motion.div, li: motion.li, tr: motion.tr } as const;

type AnimatedListItemProps = HTMLMotionProps<"div"> & { as?: keyof typeof ELEMENTS };

export function AnimatedListItem({ as = "div", ...props }: AnimatedListItemProps) {
  const still = useReducedMotion();
  const Element = ELEMENTS[as] as typeof motion.div;
  return (
    <Element
      initial={{ opacity: 0, y: still ? 0 : 8 }}
      animate={{
        opacity: 1,
        y: 0,
        transition: { duration: still ? 0 : DURATION.base, ease: EASE.entrance },
      }}
      exit={{ opacity: 0, transition: { duration: still ? 0 : DURATION.fast, ease: EASE.exit } }}
      {...props}
    />
  );
}
