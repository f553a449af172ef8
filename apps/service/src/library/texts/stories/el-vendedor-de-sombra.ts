import type { WrittenText } from "../written-text";

export const elVendedorDeSombra: WrittenText = {
  id: "el-vendedor-de-sombra",
  name: "El vendedor de sombra",
  level: "medium",
  bodies: {
    es: `
      En la plaza de Almorcha no había un solo árbol. En julio, a las tres de la tarde, los
      perros la cruzaban corriendo para no quemarse las patas. Por eso nadie se extrañó
      demasiado cuando llegó un forastero con una lona, cuatro palos y unas sillas, y puso
      un cartel: "Sombra, a real la hora".

      Le fue bien. Venían los viejos a jugar al dominó, las mujeres a desgranar guisantes,
      el cura a dormir. El alcalde protestó. Decía que la sombra era de todos, y el
      forastero le contestaba que no, que de todos era el sol.

      Con los reales del primer verano compró una lona más grande. Con los del segundo
      compró ocho varas secas, o eso parecían, y las clavó alrededor de la plaza. La gente
      pensó que eran para más lona. Todas las noches subía del río con dos cubos, y su mujer
      le preguntaba si se había vuelto loco. "Espera", le decía él.

      Siguió cobrando muchos años, y el pueblo siguió quejándose del precio. La lona tenía
      ya tantos remiendos que parecía una colcha. Hasta que un día de julio don Anselmo, que
      por no pagar se sentaba siempre fuera, se quedó dormido en el bordillo, y al
      despertarse a las cuatro se dio cuenta de que no tenía calor. Miró hacia arriba. Luego
      miraron todos.

      El forastero estaba doblando la lona.

      "Nos has arruinado el negocio", le dijo su mujer. Él cogió dos sillas y las puso
      debajo del olmo más grande.
    `,
  },
};
