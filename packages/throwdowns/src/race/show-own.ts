/** A `ref` for the user's own place among many: scrolls to it when it comes. */
export const showOwn = (place: HTMLElement | null) => place?.scrollIntoView({ block: "nearest" });
