import { bedFourAndBedFive } from "./bed-four-and-bed-five";
import { choisirUnMelon } from "./choisir-un-melon";
import { daUnBalconeAllaltro } from "./da-un-balcone-allaltro";
import { petrelCalling } from "./petrel-calling";
import { thePriceOfAPlane } from "./the-price-of-a-plane";
import { whyIsItDark } from "./why-is-it-dark";
import { zettelImTreppenhaus } from "./zettel-im-treppenhaus";

export const DIALOGUES = [
  whyIsItDark,
  petrelCalling,
  thePriceOfAPlane,
  bedFourAndBedFive,
  zettelImTreppenhaus,
  choisirUnMelon,
  daUnBalconeAllaltro,
];
