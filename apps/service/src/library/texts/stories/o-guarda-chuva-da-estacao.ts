import type { WrittenText } from "../written-text";

export const oGuardaChuvaDaEstacao: WrittenText = {
  id: "o-guarda-chuva-da-estacao",
  name: "O guarda-chuva da estação",
  level: "medium",
  bodies: {
    pt: `
      Na estação de Vale de Prados havia um guarda-chuva pendurado num prego, ao lado do
      relógio. Era preto, grande, com cabo de cana, e tinha uma etiqueta: "Leve-o se
      precisar. Traga-o quando puder."

      Ninguém sabia quem o tinha lá posto. O chefe da estação dizia que já o encontrara
      assim. Levavam-no os que chegavam no comboio da noite e ainda tinham meia légua a pé,
      e no dia seguinte, ou no outro, lá estava ele no prego, às vezes com uma vareta
      endireitada ou um ponto dado no pano.

      Num inverno desapareceu. Passou uma semana, passou um mês. Falou-se muito no assunto.
      Uns desconfiavam do caixeiro-viajante, outros dos rapazes da tropa, e houve quem
      dissesse que era bem feito, que não se deixam coisas dessas à mão de toda a gente. A
      etiqueta tinha caído no chão e o chefe guardou-a na gaveta.

      Em março, com o primeiro sol, veio no comboio das onze uma rapariga que ninguém
      conhecia. Trazia o guarda-chuva debaixo do braço e mais três, novos, atados com um
      cordel. Explicou que o pai o levara numa noite de temporal, que partira uma perna logo
      no dia seguinte e que passara o inverno na cama a perguntar se já tinham devolvido o
      guarda-chuva da estação. Não havia quem o aturasse.

      "E os outros?", perguntou o chefe.

      "Os outros são os juros", disse ela.

      O chefe foi buscar o martelo e pregou mais três pregos.
    `,
  },
};
