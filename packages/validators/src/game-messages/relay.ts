/**
 * The frame between the app's page and a game's frame, served under this host; its address's hash
 * is the game's id. No game's id starts with a "_".
 */
export const RELAY_HOST = "_relay";

/** What the relay itself says, once the game's frame has loaded or gone elsewhere: no JSON text. */
export const FRAME_LOADED = "frame loaded";

/** And once it has closed the game's frame, which sent more than the host would let pass. */
export const FRAME_CLOSED = "frame closed";

/** The relay drops a message with more values; a run that takes hours has fewer. */
export const MAX_MESSAGE_VALUES = 400_000;
