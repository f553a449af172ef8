/** Starts a runner's header and footer where the slide's text starts, past both of its bands. */
export const SLIDE_INSET = "ps-[4.125rem] @3xl:ps-[6.375rem] @5xl:ps-[8.5rem]";

/** The element that says why the lesson runner's Next is held. */
export const GATE_HINT_ID = "academy-step-gate";

/** The element that says what skipping a chapter does. */
export const SKIP_HINT_ID = "academy-chapter-skip";

/** The button that leads on from a step: whoever has done what a step asks for goes on from it. */
export const NEXT_STEP_ID = "academy-next-step";
