import type { WrittenText } from "../written-text";

export const choisirUnMelon: WrittenText = {
  id: "choisir-un-melon",
  name: "Choisir un melon",
  level: "easy",
  bodies: {
    fr: `
      - Bonjour, Madame. Il me faudrait un melon.

      - C'est pour quand ?

      - Pardon ?

      - Vous le mangez quand ? Ce midi, ce soir, demain ?

      - Ce soir. On sera six.

      - Alors il vous en faut deux. Attendez, pas celui-là.

      - Il est beau, pourtant.

      - Il est beau, mais il est léger. Prenez l'autre dans l'autre main. Vous sentez la
      différence ?

      - Ah oui. C'est du simple au double.

      - Un bon melon est lourd, c'est plein de sucre et d'eau. Maintenant, regardez la
      queue. Vous voyez la petite fente tout autour ? Il est prêt à la lâcher. Celui-ci,
      c'est pour ce soir. Quand elle est tombée toute seule, c'est pour tout de suite.

      - Et l'odeur ?

      - Par-dessous, Monsieur, pas par la queue. Alors ?

      - Il sent bon.

      - Si ça sent très fort, c'est trop tard. Il faut que ça sente un peu, comme quelqu'un
      qui vient de sortir de la pièce.

      - Vous en savez, des choses.

      - Quarante ans que je les ramasse. Ne le mettez pas au frigo, surtout.
      Laissez-le à l'ombre, sur le carrelage.

      - Et avec quoi vous le servez, vous ?

      - Avec rien. Un couteau, et dehors, à cause du jus.
    `,
  },
};
