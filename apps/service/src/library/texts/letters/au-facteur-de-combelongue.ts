/*
 * Presents a fictional French letter from a farmer's wife to a retiring postman, as a typed
 * constant with its body under "fr".
 */
import type { WrittenText } from "../written-text";

/**
 * The space before the colon in "le compte :" is normal French typography and should not be
 * trimmed. The letter never says outright who wrote the postcard; the reader infers it from the
 * two neighbouring sentences about knowing the son's handwriting and the postman's. Cutting either
 * one removes the point. The dog in the second paragraph returns near the end, so both mentions
 * belong together.
 */
export const auFacteurDeCombelongue: WrittenText = {
  id: "au-facteur-de-combelongue",
  name: "Au facteur de Combelongue",
  level: "medium",
  bodies: {
    fr: `
      Cher Lucien,

      On me dit que vous prenez votre retraite vendredi et que vous ne voulez pas de
      discours. Vous aurez donc une lettre. Pour une fois, elle sera pour vous.

      J'ai fait le compte : notre ferme est à quatre kilomètres de la route, et vous êtes
      monté six jours par semaine pendant vingt-neuf ans. Le plus souvent, c'était pour un
      catalogue. Je ne vous ai jamais entendu vous plaindre, sauf de la chienne, et elle le
      méritait.

      Je voudrais vous dire que j'ai vu certaines choses. J'ai vu que les factures
      arrivaient le lundi et jamais le samedi. Mon mari disait que c'était le hasard. J'ai
      vu que la lettre de l'hôpital, vous ne l'aviez pas mise dans la boîte. Vous êtes venu
      jusqu'à la porte, vous avez demandé un verre d'eau alors qu'il gelait, et vous êtes
      resté debout dans la cuisine pendant que je l'ouvrais. Vous aviez encore douze maisons
      à faire.

      Quand notre fils est parti au Canada, il a promis d'écrire et il a tenu trois mois.
      L'hiver d'après, vous m'avez apporté une carte postale de lui, toute mouillée,
      trouvée, disiez-vous, au fond d'un sac. Je connais l'écriture de mon fils, Lucien. Je
      connais aussi la vôtre. La carte est toujours sur le buffet.

      On vous remplacera par une jeune femme très bien, paraît-il. Je lui dirai pour la
      chienne.

      Montez quand vous voudrez, les mains vides.

      Odette Fabre
    `,
  },
};
