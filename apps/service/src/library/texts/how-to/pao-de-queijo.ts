/*
 * Holds a Brazilian recipe for cheese bread, written in Portuguese and exported as a typed
 * constant. The language key is plain "pt" with no region.
 */
import type { WrittenText } from "../written-text";

/**
 * The order of steps matters: the scalded dough must cool before the eggs go in, or they cook too
 * early, and the cheese comes last. The third egg is optional, which is why the ingredients say
 * two or three.
 */
export const paoDeQueijo: WrittenText = {
  id: "pao-de-queijo",
  name: "Pão de queijo",
  level: "medium",
  bodies: {
    pt: `
      Pão de queijo de verdade se faz com polvilho azedo, e não adianta trocar por farinha
      de trigo. Para umas quarenta unidades, separe meio quilo de polvilho, um copo de
      leite, meio copo de óleo, uma colher de chá de sal, dois ou três ovos e uns trezentos
      gramas de queijo meia cura ralado grosso.

      Ponha o leite, o óleo e o sal para ferver. Quando subir, despeje tudo de uma vez em
      cima do polvilho e mexa com uma colher de pau. Chama-se escaldar. Vai ficar feio,
      cheio de grumos, e é assim mesmo. Deixe amornar, senão o ovo cozinha antes da hora.

      Agora ponha a mão na massa. Junte um ovo, amasse bem, junte o segundo. O terceiro só
      entra se a massa pedir: ela tem de ficar macia e grudar um pouco nos dedos. Por
      último, o queijo.

      Unte as mãos com óleo, faça bolas do tamanho de uma bolinha de pingue-pongue e deixe
      espaço entre elas, porque crescem. Forno bem quente, uns duzentos graus, por vinte e
      cinco minutos, até dourar. Não abra a porta antes.

      Se sobrar massa, congele as bolinhas já enroladas. Elas vão direto do congelador para
      o forno, e visita que chega sem avisar nunca mais pega você desprevenido.
    `,
  },
};
