import type { WrittenText } from "../written-text";

export const paraQuienRiegueLasPlantas: WrittenText = {
  id: "para-quien-riegue-las-plantas",
  name: "Para quien riegue las plantas",
  level: "easy",
  bodies: {
    es: `
      Hola, Nuria:

      Gracias por venir. Te dejo la llave de repuesto y las instrucciones, que son fáciles.

      El poto del salón no se muere nunca. Riégalo cuando te acuerdes. La albahaca de la
      cocina es lo contrario: agua todos los días, y si la ves caída, no te asustes, en una
      hora está otra vez de pie. Corta lo que quieras, que así crece más.

      Los cactus, ni tocarlos. De verdad. El año pasado mi hermano los regó por cariño y
      solo quedó uno.

      El limonero del balcón necesita un cubo entero el lunes y otro el jueves, siempre por
      la noche. Tiene un limón. Lleva siete años conmigo y es el primero. Si se pone
      amarillo antes de que yo vuelva, no me lo guardes: hazte una limonada y cuéntame a qué
      sabía.

      La gata de la vecina entrará por la ventana. No es nuestra, pero ella no lo sabe.

      Un abrazo,

      Inés
    `,
  },
};
