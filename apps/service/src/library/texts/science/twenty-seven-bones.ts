import type { WrittenText } from "../written-text";

export const twentySevenBones: WrittenText = {
  id: "twenty-seven-bones",
  name: "Twenty-seven bones",
  level: "super_hard",
  bodies: {
    en: `
      A hand has twenty-seven bones: fourteen in the fingers, five in the palm, and eight in
      the wrist, where they lie in two rows like cobblestones. The early anatomists named
      those eight after whatever they resembled: the scaphoid (a boat), the lunate (a moon),
      the triquetrum (three-cornered), the pisiform (a pea); then the trapezium and the
      trapezoid (two tables, one of them smaller), the capitate (it has a head), and the
      hamate (it has a hook).

      You can find the pea yourself. Turn up your palm, let the wrist go limp, and feel for
      a hard, round knob at its edge, below the little finger; it will even move a little
      from side to side.

      What you won't find is a muscle in your fingers. The flexors and extensors that bend
      and stretch them sit in the forearm, and pull from there on long tendons: flexor
      digitorum superficialis, flexor digitorum profundus, extensor digitorum, and, for the
      index finger alone, extensor indicis. Lay your left hand round your right forearm,
      just below the elbow, and drum on the table with your right. What you feel moving
      under your palm is the machinery; what you hear is only the far end of it.

      The smaller movements - spreading the fingers, closing them, bringing thumb to little
      finger - are made in the hand itself, by the interossei, the hypothenar muscles, and
      the thenar muscles, i.e. the soft cushion at the base of the thumb. Press that cushion
      while you pinch a coin between thumb and forefinger, and it turns as hard as wood.
    `,
  },
};
