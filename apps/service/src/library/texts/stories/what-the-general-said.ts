import type { WrittenText } from "../written-text";

export const whatTheGeneralSaid: WrittenText = {
  id: "what-the-general-said",
  name: "What the general said",
  level: "medium",
  bodies: {
    en: `
      The talks were held in a school gymnasium, since it was the only building in the
      valley with an entrance on each side. One delegation came in from the north, the other
      from the south, and each had brought its own interpreter.

      Irena had worked for the northern general for nine years. She knew his cough, his
      proverbs and the names of his dead. On the first morning he leaned across the table
      and said to the man opposite, "Your father stole horses, and you have his hands."

      She had perhaps two seconds. Her profession has one rule, and she had taught it to
      others: you are a window, and a window adds nothing. Outside, behind a rope, people
      from both villages were waiting to hear whether they could fetch the bodies that lay
      between the lines.

      "The general remembers your father," she said. "He says that you have his hands."

      The southern general looked down at them. They were large and spotted, and one of them
      shook a little. Then he spoke for nearly a minute, in a low voice, without taking his
      eyes off the northerner. His interpreter, a thin young man with ink on his cuff,
      listened to the end.

      "He thanks you," the young man said. "He says that his father was fond of horses."

      After that they began with the wells, which were easier than the roads. By evening
      there were to be three days without shooting.

      It did not get easier. On Tuesday "dogs" became "neighbours", and on Wednesday a
      threat about the dam came out as a question about the dam, which had an answer. She
      lay awake and went through the sentences, his and hers. By Friday there was a paper
      with four signatures, and the first lorries had gone down to the river with
      stretchers.

      Irena ought to have been content. But she had understood every word of that low minute
      on the first morning, and not one of them had been thanks. She found the young man in
      the cloakroom, buttoning his coat beneath a row of very low pegs.

      "Fond of horses," she said.

      He went red. "You started it."

      Either of them could have ended the other's career with a sentence. They stood and
      listened to the voices on the far side of the wall, where the two old men were arguing
      about the price of hay, loudly, and both at once. It was a while before it struck her
      that nobody was in there to interpret.
    `,
  },
};
