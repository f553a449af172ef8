/*
 * Builds seven more practice passages, on nature, science, running and other general subjects. The
 * pattern is a flat list of passage calls, evaluated when the module loads and exported in the
 * order written. The import is a real one, not type-only, because passage has to run before the
 * array exists; an error thrown by one call would stop the whole module from loading. Six of the
 * seven pieces contain digits, so they exercise the number row as well as the letters.
 */
import { passage } from "./passage";

/**
 * Several figures in the prose are worked out from others, so change them together. Two cups a day
 * is 730 a year, and at forty cups a tree that makes about eighteen trees. From October 1789 to
 * 2010 is a little over 220 years. Pluto was a planet for 76 years, from 1930 to 2006, which is
 * under a third of its orbit of roughly 248. Light needs about 2.4 milliseconds for 730
 * kilometres, so arriving 60 billionths of a second early is a tiny but real lead. Commas inside
 * numbers such as 5,000 are characters the learner has to type too.
 */
export const GENERAL_PASSAGES = [
  passage(
    "A morning on the reef",
    `
    The first surprise is the noise. Put your head under water at seven in the morning and the reef
    sounds like bacon in a pan. Those are snapping shrimps, thousands of them, each shutting one
    claw so fast that it makes a bubble, and what you hear is the bubble collapsing. Then a
    parrotfish comes past, blue and green and as long as your arm, and bites the reef with a noise
    like somebody eating toast. It's after the tiny plants that grow on the dead coral. It swallows
    the stone as well, grinds it up with a second set of teeth in its throat, and a little later
    releases a neat white cloud. That cloud is sand. Many a white beach was made like this, at least
    in part, one mouthful at a time. At noon, take up a handful and look closely. Among the grains
    there are bits of shell, and pale crumbs that were once a garden under the sea.
    `,
  ),
  passage(
    "Coffee, from farm to cup",
    `
    A coffee bean isn't a bean. It's the seed of a small red fruit, and the fruits on one branch
    refuse to ripen together, so on a steep hillside in Colombia or Ethiopia somebody has to come
    back for them again and again, and pick by hand. The seeds are washed, dried and shipped while
    they are still green and smell faintly of hay. Only the roaster, at about 200 degrees, makes
    them smell like morning. Now for the sum that changed how I drink it. One tree gives roughly a
    pound of roasted coffee in a year, enough for some forty cups. If you have two cups a day, that
    is eighteen trees, working for nobody but you. You own a small orchard, in a manner of speaking,
    and people you'll never meet are looking after it. They prune it, weed it, and hope for rain at
    the right time. It's a great deal of care for something we drink while doing something else.
    `,
  ),
  passage(
    "Your first five kilometres",
    `
    Nearly everybody who gives up running makes the same mistake on the first day, which is to run.
    They set off at the speed they remember from school, last four minutes, and decide that they
    have the wrong kind of knees. Start by walking. Then run for 60 seconds, so slowly that you
    could complain about it in full sentences, and walk again until you feel like a reasonable
    person. Do that for 20 minutes, three times a week, and let the running parts grow. After two or
    three months they'll have joined up into five kilometres. You won't look good, and it doesn't
    matter. At the 1952 Olympics in Helsinki, Emil Zatopek won the 5,000 metres, the 10,000 metres
    and the marathon, all within eight days, with the face of a man whose house is on fire. When
    people asked him about it, he is said to have answered that he wasn't talented enough to run and
    smile at the same time.
    `,
  ),
  passage(
    "Why libraries matter",
    `
    A library is run on terms that no bank would accept. Here is something valuable, it says. We
    hardly know you. Take it home, read it in the bath, and let us have it back in three weeks. And
    it works, in villages and capitals, among people who wouldn't lend each other a ladder. There
    are exceptions, and some of them are grand. In October 1789 the New York Society Library lent a
    book on international law to a man who worked nearby and had recently started a new job. He
    never returned it. The library noticed the entry in its old ledger, and in 2010 the staff of his
    former house handed in another copy, more than 220 years late. Nobody asked them for the fine.
    The borrower was George Washington, who is famous for a story in which, as a little boy, he
    couldn't tell a lie. Apparently nobody had thought of asking him about the book.
    `,
  ),
  passage(
    "The night sky",
    `
    On a clear winter night in the north, find the Pleiades, a little smudge of stars up and to the
    right of Orion. Count them. Most people get to six, which is awkward, because they are known as
    the Seven Sisters. The Greeks explained that one sister was hiding. On the other side of the
    world, Aboriginal Australians told stories about seven sisters too, and in some of theirs one is
    also missing. You can look for her yourself. Put your phone away, since your eyes need a good 20
    minutes to get used to the dark, and one bright message sends them back to the start. Then do
    what astronomers do with anything faint, and look slightly to one side of it. The middle of your
    eye is made for daylight and detail; the part around it sees far better in the dark. Wait, and
    let your gaze rest on nothing much. There she is. Now look straight at her, and she's gone.
    `,
  ),
  passage(
    "A tour of the solar system",
    `
    Please stay together. On your left is Venus, which turns so slowly that one spin takes longer
    than its whole year, and does it backwards. Mars is the dusty one: the sky there is the colour
    of toffee, and the sunsets are blue. We shan't be landing on Jupiter, because there is nothing
    to land on. Next comes Uranus, found in 1781 by William Herschel, a musician who built
    telescopes at home in Bath. He wanted to name it after King George, and you may decide for
    yourselves whether that would have been better. Neptune needs 165 years to travel round the Sun,
    so the first lap since its discovery wasn't finished until 2011. And that speck at the back is
    Pluto. It was found in 1930, declared a planet at once, and struck off the list in 2006, before
    it had got even a third of the way round. Mind your heads on the way out, and please don't
    mention it.
    `,
  ),
  passage(
    "How science actually works",
    `
    In September 2011 a team of physicists working in Italy announced something that they could
    hardly believe. They had timed particles sent through the ground from a laboratory near Geneva,
    730 kilometres away, and the particles had arrived 60 billionths of a second too soon. That was
    faster than light, which nothing is supposed to be. The team had already spent months looking
    for the mistake. So they did the bravest thing a scientist can do, and asked the rest of the
    world to find it for them. Scores of papers followed. Some explained the result with extra
    dimensions, and others explained why it couldn't be so. The newspapers were already sorry for
    Einstein. In the end the answer came from the team itself, who went through the equipment again,
    piece by piece, and found a cable that hadn't been pushed in properly. If you've ever rung
    somebody for help with a printer, you know exactly how that felt.
    `,
  ),
];
