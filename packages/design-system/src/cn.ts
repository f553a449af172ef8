import { type ClassValue, clsx } from "clsx";
import { extendTailwindMerge } from "tailwind-merge";

const merge = extendTailwindMerge({
  extend: {
    theme: { ease: ["standard", "emphasized", "entrance", "exit"], font: ["typing", "display"] },
    classGroups: { duration: [{ duration: ["instant", "fast", "base", "slow"] }] },
  },
});

/** Joins class names; of two that set the same property the later one wins. */
export const cn = (...classes: ClassValue[]): string => merge(clsx(classes));
