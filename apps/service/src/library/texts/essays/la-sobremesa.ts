/*
 * Holds one Spanish essay on the talk that goes on at table after a meal, as a plain data object
 * with nothing to run. The type import is erased at compile time, so the module loads without
 * pulling in any other. Metadata sits beside the text, and the text is filed under its language
 * code.
 */
import type { WrittenText } from "../written-text";

/**
 * The template literal keeps its line breaks and six-space indent as part of the string, and it
 * starts with a newline. Blank lines are what mark the paragraphs, so removing one joins two.
 */
export const laSobremesa: WrittenText = {
  id: "la-sobremesa",
  name: "La sobremesa",
  level: "hard",
  bodies: {
    es: `
      Hay una palabra española que los diccionarios de otras lenguas tienen que explicar con
      una frase entera: la sobremesa. Es el rato que pasa entre el último bocado y el
      momento en que alguien, por fin, se levanta. Puede durar diez minutos o hasta la hora
      de cenar.

      No tiene reglas, pero todos las conocemos. No se recogen los platos, o se recogen a
      medias, para que nadie se sienta despedido. Se aparta el pan, se juntan las migas con
      el canto de la mano, se pide otro café que nadie necesita. El que dice "bueno..." y
      apoya las manos en la mesa no se está yendo: está avisando de que dentro de una hora
      empezará a irse.

      En la comida se habla de la comida. Lo demás viene después. En la sobremesa de mi casa
      se vendió un piso, se arregló una boda que estaba rota y se rompió otra que parecía
      arreglada; allí supe, a los doce años, que mi abuelo había estado en la cárcel, porque
      mi tía lo dijo mientras pelaba una mandarina, sin levantar la vista, como quien
      comenta el tiempo. Nadie le había preguntado. Hacía falta que estuviéramos todos
      sentados, que no quedara nada por servir y que diera un poco de pereza marcharse.

      ¿Por qué funciona? Quizá porque no sirve para nada. A una reunión se va a decidir, a
      una cita se va a gustar, y a la sobremesa no se va: se queda uno. He visto a familias
      que no se aguantan comer deprisa y salir huyendo, y he visto a otras, no mucho
      mejores, salvarse por quedarse media hora más con las cáscaras delante.
    `,
  },
};
