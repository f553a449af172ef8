/** Lays a runner's header and footer out between the edges of the slide's content. */
export const SLIDE_INSET =
  "ps-[4.125rem] @3xl:ps-[6.375rem] @5xl:ps-[8.5rem] pe-6.25 @3xl:pe-10.25 @5xl:pe-14.25";

/** The element that says why the lesson runner's Next is held. */
export const GATE_HINT_ID = "academy-step-gate";

/** The element that says what skipping a chapter does. */
export const SKIP_HINT_ID = "academy-chapter-skip";

/** The button that leads on from a step: whoever has done what a step asks for goes on from it. */
export const NEXT_STEP_ID = "academy-next-step";
