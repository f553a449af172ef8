import type { WrittenText } from "../written-text";

export const twentyThreeGuests: WrittenText = {
  id: "twenty-three-guests",
  name: "Twenty-three guests",
  level: "numbers",
  bodies: {
    en: `
      How many people must there be in a room before it is more likely than not that 2 of
      them share a birthday? Most people divide 365 by 2 and say 183. The answer is 23.

      It sounds wrong because we think of our own birthday. With 22 other people in the
      room, the chance that one of them shares yours is only about 6 in 100. But nobody
      asked about you. Any 2 people will do, and among 23 people there are a great many
      pairs: the 1st can be paired with 22 others, the 2nd with 21 more, and so on down to
      1. That makes 253 pairs, and each of them has its own small chance.

      To get the exact figure, ask how likely it is that all the birthdays are different.
      The 2nd guest has 364 free days out of 365, the 3rd has 363, the 4th has 362. Multiply
      the fractions until you come to the 23rd guest, who has 343. The result is 0.493. So
      in 49.3% of such rooms nobody shares a birthday, and in the other 50.7% somebody does.

      After that it goes fast. With 30 people the chance is 70.6%; with 41 it is 90.3%; with
      57 it is 99%. To be quite certain you would need 367 guests, because of those who were
      born on 29 February.

      You can try it on any 2 football teams. That is 11 players on each side, 22 in all,
      and 1 referee.
    `,
  },
};
