/*
 * Gathers the essay texts into one array, importing each from its own module.
 */
import { aShortDictionaryOfWinds } from "./a-short-dictionary-of-winds";
import { laSobremesa } from "./la-sobremesa";
import { otherPeoplesShoppingLists } from "./other-peoples-shopping-lists";
import { uebersWatt } from "./uebers-watt";

/**
 * Array order is set by hand and differs from the import order.
 */
export const ESSAYS = [aShortDictionaryOfWinds, otherPeoplesShoppingLists, uebersWatt, laSobremesa];
