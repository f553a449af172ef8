import type { WrittenText } from "../written-text";

export const toMySwimmingTeacher: WrittenText = {
  id: "to-my-swimming-teacher",
  name: "To my swimming teacher",
  level: "easy",
  bodies: {
    en: `
      Dear Mr Sorensen,

      You taught me to swim when I was forty-six. I was the tall one who held on to the
      side. You stood in the cold water with one hand under my back and talked about your
      tomatoes. You told me how you tied them up and when you gave them water, and by the
      time you got to the picking, the hand was gone and I was still there.

      This morning I swam across the bay. It took me an hour. I thought about your tomatoes
      for most of the way.

      Thank you.

      Ruth Adeyemi
    `,
    fr: `
      Cher Monsieur Sorensen,

      Vous m'avez appris à nager quand j'avais quarante-six ans. J'étais la grande qui ne
      lâchait pas le bord. Vous étiez debout dans l'eau froide, une main sous mon dos, et
      vous me parliez de vos tomates. Comment vous les attachiez, à quelle heure vous les
      arrosiez. Quand vous en êtes arrivé à la récolte, la main n'était plus là, et moi, je
      flottais toujours.

      Ce matin, j'ai traversé la baie à la nage. J'ai mis une heure. J'ai pensé à vos
      tomates presque tout le long.

      Merci.

      Ruth Adeyemi
    `,
    it: `
      Caro signor Sorensen,

      lei mi ha insegnato a nuotare quando avevo quarantasei anni. Ero quella alta che non
      si staccava dal bordo. Lei stava in piedi nell'acqua fredda, con una mano sotto la mia
      schiena, e mi parlava dei suoi pomodori: come li legava, a che ora li annaffiava.
      Quando è arrivato alla raccolta, la mano non c'era più e io ero ancora a galla.

      Stamattina ho attraversato la baia a nuoto. Ci ho messo un'ora. Ho pensato ai suoi
      pomodori per quasi tutto il tempo.

      Grazie.

      Ruth Adeyemi
    `,
  },
};
