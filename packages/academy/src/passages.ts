import { EVERYDAY_PASSAGES } from "./theory/practice-paragraphs/everyday-passages";
import { GENERAL_PASSAGES } from "./theory/practice-paragraphs/general-passages";
import { WORKING_PASSAGES } from "./theory/practice-paragraphs/working-passages";

/** The passages of the appendix, from the easiest to the hardest. */
export const PASSAGES = [...EVERYDAY_PASSAGES, ...GENERAL_PASSAGES, ...WORKING_PASSAGES];
