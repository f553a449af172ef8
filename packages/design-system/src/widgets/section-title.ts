/** The look of the heading over a part of a screen, in a card or above several. */
export const SECTION_TITLE = "font-bold text-sm uppercase tracking-wider";
