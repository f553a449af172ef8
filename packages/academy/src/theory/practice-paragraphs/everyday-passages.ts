/*
 * Builds seven passages on everyday subjects for typing practice. Each call to passage runs once,
 * when the module loads, and takes a title followed by the prose. The results go into one exported
 * array in the order written here. No id, word count or character count is typed by hand beside
 * the text, so an edit to the prose has no figure next to it to keep in step.
 */
import { passage } from "./passage";

/**
 * The prose sits in template literals, so apostrophes need no escaping, but a backtick would end
 * the string and a dollar sign followed by an opening brace would start an expression. Each
 * literal begins with a line break and keeps its indentation and wrapped lines, and passage
 * receives them as they stand. Some details hang together across sentences: the loaf takes four
 * hours and its last hour is called the longest of the four, and somebody with four jackets has
 * brought one of the other three. The element type is inferred from what passage returns, so a
 * change there carries through to importers.
 */
export const EVERYDAY_PASSAGES = [
  passage(
    "A walk among trees",
    `
    My aunt walks the same loop through the wood every morning. Halfway round stands a beech with
    two names carved into its bark, from the summer she was nineteen. People ask why they haven't
    been carried up into the branches by now, and she enjoys explaining it. A tree grows taller only
    at its tips. The trunk gets thicker, but a mark made at chest height stays at chest height as
    long as the tree stands. Nor does the cut ever heal. The tree seals it off and lays new wood
    around it, so the hurt is still there, like a letter at the back of a drawer. My aunt approves
    of this. She rests her hand against the bark and carries on past the stream to the gate, where
    the dog is waiting to be told that he's good. Last week I went along and read the names myself.
    One of them is hers. The other, I couldn't help noticing, isn't my uncle's.
    `,
  ),
  passage(
    "British weather",
    `
    There are two things you may say to a stranger at a bus stop in Britain. One is that the bus is
    late. The other is that it looks like rain. Neither is meant as news. It's a way of saying hello
    without having to mean it, and the only polite answer is to agree. In fact London gets less rain
    than Rome, and about half as much as Sydney. It simply takes longer over it. Where other places
    have a proper thunderstorm and are finished by lunchtime, we have a greyish sort of damp that
    hangs about like a guest who has said goodbye but can't find his coat. So everybody owns four
    different jackets, and has always brought one of the other three. Then comes that one perfect
    morning in June. The sky is blue from end to end, half the town is stretched out on the grass,
    and somebody looks up, shakes her head, and says that we'll pay for this.
    `,
  ),
  passage(
    "The boy who kept going",
    `
    When Louis was three he hurt an eye in his father's workshop, and before long he could see with
    neither. The school for blind children in Paris owned a few enormous books with raised letters.
    They were slow to read, and nobody could hope to write one. Then a retired army officer brought
    along a code made of dots. It was clever, and far too complicated. The school thought it
    interesting and went on using the enormous books. Louis kept working at it. He spent three years
    throwing things out, until every letter was small enough to lie under the tip of one finger. He
    was fifteen when it was ready, and his surname was Braille. The other pupils loved his dots. A
    later head of the school did not, and banned them, which made very little difference. It's hard
    to catch a boy reading under the blankets when he doesn't need a lamp.
    `,
  ),
  passage(
    "Baking a loaf of bread",
    `
    A loaf of bread takes about four hours, and for most of that time you aren't wanted. You mix
    flour, water, salt and yeast until it looks like a mistake, and then you leave the room. When
    you come back it has doubled in size, as if it had only been waiting for you to go. You fold it,
    shape it, and leave again. The difficult part is resisting the urge to help. New bakers find the
    dough sticky, so they add flour, then a little more, and finish up with something that could
    hold a heavy door open. Wet hands work better. Once it's baked, keep your bread out of the
    fridge, where it goes stale faster than it does on the shelf. Above all, let it cool before you
    cut it, because the inside is still setting. That last hour is the longest of the four. The
    whole house smells of bread by then, and nobody has to be called to the table.
    `,
  ),
  passage(
    "How cheese is made",
    `
    Cheese is what people make to stop milk from going off, which is worth remembering when you open
    the fridge. Milk is mostly water, and the water is the trouble, so you get rid of it. Warm the
    milk, let it turn slightly sour, and stir in rennet, which makes it set like a soft pudding. Cut
    that up and a thin greenish liquid runs out. Press what is left, salt it, and put it away
    somewhere dark. Ten litres of milk will give you about one kilo. After that, time and a great
    many bacteria do the work. They don't always do it as expected. Some years ago the Swiss noticed
    that the holes in their cheese were shrinking, and nobody could say why. The answer, when their
    researchers found it, was hay. A hole starts at a speck of hay dust in the milk, and modern
    milking had become too clean. The farmers had done everything right, and lost the holes by it.
    `,
  ),
  passage(
    "Learning an instrument",
    `
    My neighbour took up the cello at sixty, and I've heard every minute of it. Nothing on the neck
    of a cello shows where the notes are. The fingers have to find them by ear, and the wall between
    us is thin. All through that first winter he played one tune from beginning to end, stumbled at
    the same place, said one short word, and started again from the top. I could have hummed his
    mistake. In spring he found a teacher, and after that I never heard the tune at all. I heard
    four bars, the ones with the stumble in them, at the speed of somebody carrying a full tray
    upstairs. This went on for nine days. It was dreadful, and it was the first real practice he had
    done. Last night he played the whole thing perfectly. I put down my book and clapped. There was
    a long silence behind the wall. Then he started on something harder.
    `,
  ),
  passage(
    "The beauty of Sri Lanka",
    `
    Most people visit Sri Lanka for the beaches, and the beaches are as good as you've heard. Save a
    night for the hills, though. There is a steep mountain there with a mark like a giant footprint
    at the summit. Buddhists say that the Buddha left it. Hindus say it was Shiva, and many Muslims
    and Christians say it was Adam. They might have fought over it. What they do is climb the same
    steps together, thousands of steps, in the middle of the night, to be there when the sun comes
    up. Barefoot grandmothers will overtake you on the way. So will their older sisters. There's
    hot, sweet tea at every corner, and you'll need it, because the top is cold and you'll be early.
    Then the sky turns pink and everybody watches the sunrise. Turn round. Behind you the mountain
    has thrown its shadow across the mist, a perfect triangle, far neater than the mountain.
    `,
  ),
];
