/** The whole course comes with its specs, so they are loaded when first needed. */
export const loadSpecs = () => import("@quillfield/academy/specs");
