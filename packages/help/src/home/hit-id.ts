/** The list that the search box controls, and its entries: the box names the selected one. */
export const RESULTS_ID = "help-results";
export const hitId = (index: number): string => `${RESULTS_ID}-${index}`;
