/*
 * Provides a German essay about walking on the tidal flats of the North Sea, as a constant with
 * its metadata and a single body under the key for German. It has no logic and no state beyond the
 * object itself.
 */
import type { WrittenText } from "../written-text";

/**
 * The id spells the umlaut as "ue" and stays plain ASCII, whereas the name keeps the real letter;
 * the two are meant to differ. The third paragraph carries the reasoning for the fourth: the
 * channels between walker and dike fill first, so the way back is cut while the ground ahead still
 * looks dry.
 */
export const uebersWatt: WrittenText = {
  id: "uebers-watt",
  name: "Übers Watt",
  level: "hard",
  bodies: {
    de: `
      Zweimal am Tag geht das Meer weg. Wer zum ersten Mal an der Nordsee steht, hält das
      für eine Enttäuschung; wer länger bleibt, wartet darauf. Wo eben noch Wellen waren,
      liegt jetzt ein grauer, glänzender Boden bis zum Horizont, und man kann hineingehen.

      Am besten barfuß. Nach ein paar Schritten merkt man, dass Schlick nicht gleich Schlick
      ist: Hier trägt er wie ein Tanzboden, dort versinkt man bis zur Wade und muss das Bein
      mit einem Schmatzen wieder herausziehen. Die kleinen Häufchen, die wie Spaghetti
      aussehen, stammen vom Wattwurm, der unten in seiner Röhre sitzt und Sand frisst. Und
      wenn man stehen bleibt und den Mund hält, hört man es leise knistern. Das sind
      Schlickkrebse, kaum länger als ein Fingernagel, zu Tausenden auf jedem Quadratmeter.

      Gefährlich ist nicht die Weite, sondern das, was man nicht sieht. Das Wasser kommt
      nämlich nicht von vorn zurück, wie man es am Strand gewohnt ist. Es füllt zuerst die
      Priele, die tiefen Rinnen, und die liegen oft zwischen dem Wanderer und dem Deich. Wer
      dann noch nach Muscheln sucht, steht auf einer Insel, die kleiner wird. Kommt Nebel
      dazu, hilft auch gutes Schwimmen wenig, weil niemand mehr weiß, wohin.

      Deshalb geht man mit jemandem, der den Weg kennt, und kehrt um, wenn er es sagt, auch
      wenn weit und breit noch alles trocken aussieht. Unser Wattführer sah auf die Uhr,
      mitten im Satz, und drehte sich um. Eine Stunde später saßen wir auf dem Deich und
      kratzten uns den Schlick von den Zehen. Ich suchte die Stelle, an der wir gestanden
      hatten. Dort fuhr ein Krabbenkutter.
    `,
  },
};
