/** The context id of a user's personal profile. */
export const PERSONAL_CONTEXT = "personal";
