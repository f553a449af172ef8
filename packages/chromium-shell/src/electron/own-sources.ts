/*
 * Calls createOwnSources once, so importers of this module share the result.
 */
import { createOwnSources } from "../chromium/requests";

export const ownSources = createOwnSources();
