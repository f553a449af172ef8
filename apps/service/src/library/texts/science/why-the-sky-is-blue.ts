import type { WrittenText } from "../written-text";

export const whyTheSkyIsBlue: WrittenText = {
  id: "why-the-sky-is-blue",
  name: "Why the sky is blue",
  level: "easy",
  bodies: {
    en: `
      Sunlight looks white, but it is a mixture of all the colours of the rainbow. On its
      way down to us it has to pass through the air, and the air does not treat all colours
      alike. Red light goes almost straight through. Blue light is knocked aside again and
      again, until it seems to come from everywhere. So wherever you look, away from the
      sun, you see blue.

      In the evening the sun is low, and its light takes a much longer way through the air.
      By the time it gets to you, most of the blue has been lost along the road, and what is
      left is orange and red.

      The lost blue has not gone to waste. Further west it is still daytime, and people are
      standing under it.
    `,
    de: `
      Sonnenlicht sieht weiß aus, besteht aber aus allen Farben des Regenbogens. Auf dem Weg
      zu uns muss es durch die Luft, und die Luft behandelt nicht alle Farben gleich. Rotes
      Licht kommt fast geradeaus hindurch. Blaues wird immer wieder zur Seite geworfen, bis
      es von überall her zu kommen scheint. Deshalb sieht man Blau, wohin man auch schaut,
      nur nicht in die Sonne.

      Abends steht die Sonne tief, und ihr Licht hat einen viel längeren Weg durch die Luft.
      Bis es bei uns ankommt, ist das meiste Blau unterwegs verloren gegangen. Übrig bleiben
      Orange und Rot.

      Weg ist das Blau deshalb nicht. Weiter im Westen ist noch Tag, und dort steht gerade
      jemand darunter.
    `,
    fr: `
      La lumière du soleil paraît blanche, mais elle contient toutes les couleurs de
      l'arc-en-ciel. Pour arriver jusqu'à nous, elle traverse l'air, et l'air ne traite pas
      toutes les couleurs de la même façon. Le rouge passe presque tout droit. Le bleu est
      dévié, encore et encore, au point de sembler venir de partout. Voilà pourquoi, dès
      qu'on ne regarde pas vers le soleil, on voit du bleu.

      Le soir, le soleil est bas et sa lumière fait un bien plus long chemin dans l'air.
      Quand elle nous parvient, presque tout le bleu s'est perdu en route. Il reste l'orange
      et le rouge.

      Ce bleu n'est pas perdu pour tout le monde. Plus à l'ouest, il fait encore jour, et
      quelqu'un se promène dessous.
    `,
    es: `
      La luz del sol parece blanca, pero lleva dentro todos los colores del arcoíris. Para
      llegar hasta nosotros tiene que atravesar el aire, y el aire no trata igual a todos
      los colores. La luz roja pasa casi en línea recta. La azul se desvía una y otra vez,
      hasta que parece venir de todas partes. Por eso, mires donde mires, menos hacia el
      sol, ves azul.

      Al atardecer el sol está bajo y su luz recorre mucho más aire. Cuando llega a tus
      ojos, casi todo el azul se ha quedado por el camino, y lo que queda es naranja y rojo.

      Ese azul no se ha perdido. Más al oeste todavía es de día, y alguien lo tiene encima
      de la cabeza.
    `,
    it: `
      La luce del sole sembra bianca, ma dentro ci sono tutti i colori dell'arcobaleno. Per
      arrivare fino a noi deve attraversare l'aria, e l'aria non tratta tutti i colori allo
      stesso modo. Il rosso passa quasi dritto. L'azzurro viene deviato di continuo, finché
      sembra arrivare da ogni parte. Per questo, ovunque si guardi, tranne che verso il
      sole, si vede azzurro.

      La sera il sole è basso e la sua luce fa molta più strada nell'aria. Quando arriva da
      noi, quasi tutto l'azzurro si è perso per via. Restano l'arancione e il rosso.

      Quell'azzurro però non è sprecato. Più a ovest è ancora giorno, e c'è qualcuno che ce
      l'ha sopra la testa.
    `,
    pt: `
      A luz do sol parece branca, mas tem dentro todas as cores do arco-íris. Para chegar
      até nós tem de atravessar o ar, e o ar não trata todas as cores da mesma maneira. A
      luz vermelha passa quase a direito. A azul é desviada vezes sem conta, até parecer que
      vem de todo o lado. Por isso, para onde quer que se olhe, menos para o sol, vê-se
      azul.

      Ao fim da tarde o sol está baixo e a luz tem de atravessar muito mais ar. Quando chega
      até nós, quase todo o azul ficou pelo caminho. Sobram o laranja e o vermelho.

      Mas esse azul não se perdeu. Mais a oeste ainda é dia, e há alguém a passear debaixo
      dele.
    `,
  },
};
