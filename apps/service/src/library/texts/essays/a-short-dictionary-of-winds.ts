import type { WrittenText } from "../written-text";

export const aShortDictionaryOfWinds: WrittenText = {
  id: "a-short-dictionary-of-winds",
  name: "A short dictionary of winds",
  level: "super_hard",
  bodies: {
    en: `
      BORA (Adriatic coast; mostly winter). Cold, dry, violent; falls from the Karst plateau
      in gusts of 150 km/h and more. In Trieste, ropes were stretched along the worst
      streets, so that people had something to hold.

      CHINOOK (east of the Rocky Mountains). Warm & dry; "snow-eater". In Spearfish, South
      Dakota, on 22 January 1943, it raised the temperature from -20 to +7 degrees Celsius
      in two minutes.

      FOEHN (northern Alps). The chinook's European cousin. In many Swiss villages watchmen
      went from house to house when it blew, making sure that every fire was out; they had
      not forgotten Glarus, most of which burned down in one night (10-11 May 1861).

      HARMATTAN (West Africa; November to March). Blows off the Sahara for weeks, with dust
      so fine that it gets into closed cupboards. Splits lips, furniture, violins. After the
      damp months it is nevertheless such a relief that sailors called it "the doctor".

      KHAMSIN (Egypt; spring). Arabic for "fifty": the number of days during which it may
      come.

      MISTRAL (Rhone valley, Provence). Cold, north to north-west; leaves a sky without a
      cloud. Old farmhouses have no windows on that side.

      SIROCCO (Mediterranean). Starts in the desert, hot & dry; drinks from the sea on its
      way; reaches Italy hot & wet. Often brings red rain, i.e. rain with Saharan dust in
      it; do the washing afterwards.

      WILLIWAW (Strait of Magellan; also Alaska). A squall that drops from snow-covered
      mountains on to the water below. Most dangerous in quiet bays, close under the cliffs:
      precisely where a captain would go for shelter. No warning; origin of the word
      unknown.
    `,
  },
};
