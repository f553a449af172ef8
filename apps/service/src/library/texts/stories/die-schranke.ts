import type { WrittenText } from "../written-text";

export const dieSchranke: WrittenText = {
  id: "die-schranke",
  name: "Die Schranke",
  level: "medium",
  bodies: {
    de: `
      In Altenried gab es eine Schranke, und an der Schranke gab es Herrn Pohl. Sechsmal am
      Tag kurbelte er sie herunter, wartete, bis der Zug vorbei war, und kurbelte sie wieder
      hoch. Dazwischen zog er Bohnen.

      Wer an der Schranke stand, hatte Zeit. Man stellte den Motor ab und stieg aus. Der
      Tierarzt hat dort zwei Kälber verkauft, die ihm nicht gehörten, aber das war ein
      Missverständnis. Der neue Lehrer lernte in einem einzigen Winter das ganze Dorf
      kennen, weil er jeden Morgen um 7.12 Uhr zu spät war. Und meine Eltern hätten ohne den
      Güterzug nach Hof, der an jenem Tag besonders lang war, vermutlich nie ein Wort
      miteinander gewechselt.

      Dann wurde die Strecke stillgelegt. Es kam ein Brief, es kam ein Mann mit einer Mappe,
      und im Oktober fuhr der letzte Zug. Herr Pohl ließ die Schranke herunter, zog die
      Mütze und kurbelte sie wieder hoch. Er durfte im Häuschen wohnen bleiben.

      Am nächsten Morgen um 7.12 Uhr war sie unten. Der Lehrer hielt, der Milchwagen hielt,
      meine Mutter hielt. Kein Zug kam. Nach drei Minuten ging die Schranke auf, und alle
      fuhren weiter. Keiner hat etwas gesagt, auch nicht am Tag darauf.

      So ging das noch elf Jahre. Auf den Gleisen wuchsen Birken. Ab und zu hupte ein
      Auswärtiger, dann stieg jemand aus und erklärte ihm, es könne nicht mehr lange dauern.
    `,
  },
};
