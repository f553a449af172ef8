/*
 * Teaches one knot in three languages, with an English, a German and a Portuguese body side by
 * side under their language codes. The id, name and level are shared, so the English name stands
 * for all three. Each body has the same three paragraphs: what the knot does, how to tie it, and a
 * picture to remember it by.
 */
import type { WrittenText } from "../written-text";

/**
 * A change to the steps has to be made in all three bodies. They are not word-for-word
 * translations: the English and Portuguese use a rabbit and its hole, the German a snake and a
 * pond. The part leading to the end must lie on top before the end comes up from below, since with
 * that crossing reversed the small loop would not grip.
 */
export const howToTieABowline: WrittenText = {
  id: "how-to-tie-a-bowline",
  name: "How to tie a bowline",
  level: "easy",
  bodies: {
    en: `
      A bowline makes a loop that will not slip, however hard you pull, and that you can
      always undo again.

      Hold the rope in your left hand, with an arm's length hanging down. Just below your
      hand make a small loop, so that the part that leads to the end lies on top. Bring the
      end up through the small loop from below. Take it round behind the long part of the
      rope, and put it back down through the small loop, the way it came. Hold the end
      against the big loop and pull the long part tight.

      Sailors teach it with a rabbit. The rabbit comes up out of its hole, runs round the
      back of the tree, and goes down the hole again.
    `,
    de: `
      Der Palstek ergibt eine Schlaufe, die sich nicht zuzieht, egal wie viel Zug
      daraufkommt, und die man immer wieder aufbekommt.

      Nimm das Seil in die linke Hand und lass eine Armlänge herunterhängen. Leg dicht unter
      der Hand ein kleines Auge, und zwar so, dass der Teil, der zum Ende führt, oben liegt.
      Führ das Ende von unten durch das Auge, hinten um das lange Seil herum und durch das
      Auge wieder zurück nach unten. Halt das Ende an der großen Schlaufe fest und zieh am
      langen Seil.

      Kinder lernen das mit einer Schlange. Die Schlange taucht aus dem Teich auf, kriecht
      hinten um den Baum herum und taucht wieder in den Teich.
    `,
    pt: `
      O lais de guia faz uma laçada que não corre, por mais força que se faça, e que se
      desata sempre.

      Segure o cabo com a mão esquerda e deixe pender um braço de cabo. Logo abaixo da mão,
      faça um anel pequeno, de modo que a parte que vai para a ponta fique por cima. Passe a
      ponta pelo anel, de baixo para cima, dê a volta por trás do cabo comprido e torne a
      metê-la no anel, agora de cima para baixo. Segure a ponta contra a laçada grande e
      puxe o cabo comprido.

      Às crianças ensina-se com um coelho: sai da toca, dá a volta à árvore por trás e torna
      a entrar na toca.
    `,
  },
};
