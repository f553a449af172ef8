/*
 * Collects the historical texts into one exported array, so an importer needs a single name.
 */
import { anInvitationFromSevera } from "./an-invitation-from-severa";
import { theBrothersAndTheTelegraph } from "./the-brothers-and-the-telegraph";
import { theImmortalGame } from "./the-immortal-game";
import { thePumpInBroadStreet } from "./the-pump-in-broad-street";

/**
 * A new text has to be imported and listed here.
 */
export const HISTORY = [
  anInvitationFromSevera,
  theBrothersAndTheTelegraph,
  thePumpInBroadStreet,
  theImmortalGame,
];
