import type { WrittenText } from "../written-text";

export const theSchoolWall: WrittenText = {
  id: "the-school-wall",
  name: "The school wall",
  level: "easy",
  bodies: {
    en: `
      They took the doors first. My father said that a good oak door was no use to a lake,
      so he lifted ours off its hinges and carried it up the hill on his back. All the new
      houses were the same, white and square, but by the end of that week each had its own
      old door, and you could tell again who lived where.

      I was nine. The dam was ready and the rain would do the rest. On the last day of
      school there was nothing left in the classroom, not even a chair, so Miss Aldous took
      us outside. She gave each of us a long nail. She said that we could write on the
      school wall, anything we liked, as deep as we liked, and that nobody would be cross.

      The others wrote their names. I wrote mine too, and then I saw how much wall there
      was. So I got down on my knees at the far corner, where nobody would look, and wrote
      that it was me who had let the rabbits out. Tom Barrow had been blamed for it. It took
      me all afternoon.

      The water came up the lane very slowly, like a visitor who is not sure of the address.
      By spring you could row over the church.

      I was forty-one when we had the dry summer. The lake went down and down, and one
      morning the roofs were there, and then the street. We all walked in. The mud had
      cracked and it held our weight. People stood in their own kitchens and pointed at
      things.

      The school wall was green, but you could read it. I found my corner and rubbed it
      clean with my sleeve. Under my line there was another, in small, upright letters that
      I would have known anywhere. She must have stayed behind that evening, by herself,
      with the last nail.

      It said: "I know. Tell Tom."
    `,
  },
};
