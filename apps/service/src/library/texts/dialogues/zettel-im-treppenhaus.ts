import type { WrittenText } from "../written-text";

export const zettelImTreppenhaus: WrittenText = {
  id: "zettel-im-treppenhaus",
  name: "Zettel im Treppenhaus",
  level: "medium",
  bodies: {
    de: `
      Montag

      Wer hat seinen Kinderwagen vor den Briefkästen abgestellt? Man kommt nicht mehr an die
      Post. Brandt, 1. Stock

      Dienstag

      Das waren wir. Entschuldigung, er passt leider nicht in den Keller. Wir suchen eine
      Lösung. Familie Yilmaz, 4. Stock

      Mittwoch

      Die Lösung ist, dass man ihn hinaufträgt. Das haben wir früher auch gemacht. Brandt

      Donnerstag

      Vier Stockwerke, Frau Brandt, mit Kind und Einkauf! Und wer hat hier eigentlich seit
      Wochen die Treppe nicht geputzt? Kessler, 2. Stock

      Freitag

      Laut Plan waren das Sie, Herr Kessler. Petra Wolff, 3. Stock

      Samstag

      Stimmt. Ist erledigt. Kessler

      Sonntag

      Weiß jemand, was mit Frau Brandt ist? Seit Donnerstag steckt die Zeitung im Kasten.
      Wolff

      Montag

      Frau Brandt ist in der Küche gestürzt und liegt im Marienkrankenhaus, Zimmer 214. Es
      geht ihr den Umständen entsprechend. Sie hat zwei Stunden lang gerufen. Gehört haben
      wir es nur, weil wir mit dem Kinderwagen im Flur standen. Yilmaz

      Dienstag

      Ich fahre morgen um drei hin, ein Platz im Auto ist frei. Kessler

      Drei Wochen später

      Liebes Haus, ich bin wieder da und danke für Blumen, Suppe und die gegossenen
      Geranien. Treppen steigen darf ich vorerst nur mit Stock, und den Einkauf soll ich
      nicht tragen. Ob ich mir wohl für den Weg vom Laden ab und zu den Kinderwagen leihen
      dürfte? Er kann übrigens bei mir in der Diele stehen. Da ist Platz. Ihre Hannelore
      Brandt
    `,
  },
};
