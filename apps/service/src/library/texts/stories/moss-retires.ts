import type { WrittenText } from "../written-text";

export const mossRetires: WrittenText = {
  id: "moss-retires",
  name: "Moss retires",
  level: "easy",
  bodies: {
    en: `
      Moss was thirteen when he stopped working, and he took it badly. He had been the best
      sheepdog in the valley. Now the sheep went by with a young dog behind them, and he lay
      in the yard and looked the other way.

      In June the farmer's daughter got married in the top field. Ninety people came. They
      stood about in the long grass in twos and threes, as people do, from the stream right
      up to the wall, and the photographer ran from one end to the other with her hat in her
      hand.

      Nobody saw Moss begin. A man felt a nose behind his knee and took a step to the left.
      Two aunts found that an old dog was leaning on them, and moved on a little to give him
      room. Some boys by the stream were looked at, only looked at, until they got up and
      went to see what there was to eat. It took him most of an hour. He never ran and he
      never barked.

      Then the music started, and the bride's father climbed on to a cart to make his
      speech. He had been worried that nobody would hear him. He looked up from his notes.
      All ninety guests were standing in front of him, close together, in a neat round
      bunch, with their glasses in their hands. In the open gate behind them lay Moss, with
      his chin on his paws, watching for anyone who might try to leave.

      The farmer put the notes away. He had a different voice for the next two words, and he
      had not used it since the winter.

      "That'll do," he called, and the old dog got up and came to him through the crowd.
    `,
  },
};
