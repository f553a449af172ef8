import type { WrittenText } from "../written-text";

export const laDerniereBobine: WrittenText = {
  id: "la-derniere-bobine",
  name: "La dernière bobine",
  level: "medium",
  bodies: {
    fr: `
      Une fois par mois, Monsieur Vidal arrivait au village avec son projecteur et ses
      bobines, tendait un drap dans la salle des fêtes, et tout le monde apportait sa
      chaise.

      Ce soir-là, c'était un film d'amour et de marine. Vers la fin de la troisième bobine,
      l'héroïne, debout sur le quai, tenait deux lettres à la main. Elle allait en ouvrir
      une. La lumière revint. Monsieur Vidal fouilla dans sa caisse, pâlit, fouilla encore.
      La quatrième bobine était restée dans le village d'avant, à trente kilomètres de là.

      On attendit. Un enfant demanda si le bateau allait partir. Alors Monsieur Vidal, qui
      n'avait jamais parlé en public, se mit devant le drap blanc et raconta la fin. Il
      l'avait vue cent fois, du fond de la salle, par-dessus les têtes. Mais en chemin il
      s'aperçut que la vraie fin était triste, que Madame Roux, au premier rang, était veuve
      depuis le printemps, et il changea une lettre. Puis il dut changer le capitaine. Puis
      le temps qu'il faisait. Il parla une demi-heure. Sur la dernière phrase, on entendit les
      chaises craquer, et quelqu'un se moucha.

      Le mois suivant, il rapporta la bobine perdue et proposa de la passer avant le grand
      film. Il y eut un silence gêné. Ce fut Madame Roux qui se leva.

      "Vous êtes bien aimable, dit-elle. Mais celle-là, Monsieur Vidal, on la connaît."
    `,
  },
};
