import { passage } from "./passage";

export const WORKING_PASSAGES = [
  passage(
    "What artificial intelligence really does",
    `
    A language model does one thing: given some text, it estimates what comes next. After "The cat
    sat on the", it might give "mat" 61%, "sofa" 12% and "keyboard" 3%; it picks one, adds it to the
    text and starts again. Everything else (the essays, the code, the good manners) is built out of
    that step. Nowhere in it is there a separate box marked "true". A likely sentence and a correct
    one are often the same, which is why the thing is useful, and sometimes they are not, which is
    why you check. In 2023, two lawyers in New York were fined $5,000 over a brief that cited at
    least six court cases; the cases did not exist. The program had made them up, complete with
    judges, dates and docket numbers. One of the lawyers had, in fact, been careful enough to ask it
    whether a case was real. It said yes. After that question, it was the likely thing to say.
    `,
  ),
  passage(
    "The human heart",
    `
    At rest, an adult heart beats about 70 times a minute: 4,200 times an hour, 100,800 times a day.
    Each beat moves roughly 70 ml of blood, so the whole supply (some 5 litres) goes round about
    once a minute. The orders for this don't come from the brain. A patch of cells in the right
    atrium, the sinoatrial node, fires by itself; the brain's nerves can only hurry it up or slow it
    down. You can see this after a transplant, when those nerves have been cut. The new heart beats
    perfectly well, usually at 90 to 110, but nobody tells it what's going on. If its owner runs for
    a bus, the legs know at once, and so do the lungs; the heart carries on as before. Only when
    adrenaline reaches it through the blood, minutes later, does it start to race. By then the bus
    has gone, the owner is sitting down, and the heart has just heard the news.
    `,
  ),
  passage(
    "Fatty liver disease",
    `
    Roughly 1 adult in 3 has a fatty liver, and most of them don't know it: the organ has hardly any
    way to complain. The definition is simple (fat in more than 5% of the liver's cells); the name
    is not. Since 2023 the commonest form has been called "metabolic dysfunction-associated
    steatotic liver disease", or MASLD, which no patient has ever said twice. In many people it
    stays harmless. In some it leads to inflammation, then scars (fibrosis), and in a few to
    cirrhosis. There's good news, though: the liver forgives. In studies, people who lost 7-10% of
    their weight often lost much of the fat and inflammation too; at 80 kg, that means 6 to 8 kg.
    Exercise helps as well, even in weeks when the scales (those in the bathroom) refuse to move. A
    blood test and a scan will tell you where you stand; ask your doctor about both, and take the
    long name along on a piece of paper.
    `,
  ),
  passage(
    "Small savings, long horizons",
    `
    Put away $50 a month at 5% a year and, after 40 years, you'll have paid in $24,000 and own about
    $76,000. (Inflation will eat some of it; so will fees, which is why a fee of "only" 1% deserves
    a hard look.) The quick way to check such sums is the rule of 72: divide 72 by the interest
    rate, and you get the years it takes to double. At 6%, that's 12; at 3%, it's 24. Nobody has
    tested the idea more patiently than Benjamin Franklin. When he died in 1790, he left 1,000
    pounds each to Boston and Philadelphia, to be lent out to young tradesmen, with part of the
    money locked up for 200 years. It didn't go quite as he had planned, but by 1990 each city's
    share had grown into millions of dollars. The method has one well-known weakness: you have to
    leave the money alone. Franklin's solution was effective, but I can't recommend it. He was dead.
    `,
  ),
  passage(
    "Writing an email people read",
    `
    Subject: "Quick question". You have 40 of those; so has everyone you write to. Try "Room 214 on
    Friday: OK to move to 3:30?" instead, and half your readers can answer without opening it. Then
    put the request in the first line, the reasons after it, and the history of the project nowhere.
    One email, one question: if you ask three (a, b and c), you'll get a cheerful reply to b. Give a
    date, not "soon" or "ASAP". Before you press Send, delete the first sentence and see if anyone
    would miss it. As for style, the bar isn't high. The first email between two computers was sent
    in 1971 by Ray Tomlinson, the engineer who put the @ in all our addresses. Years later, he was
    asked what the historic message had said. He couldn't remember; most likely, he thought, it was
    "QWERTYUIOP" or something like it. Still, it was short, and it didn't open with "Just checking
    in".
    `,
  ),
  passage(
    "Reading somebody else's code",
    `
    Don't start at line 1. Run the program, pick one thing it does (say, the "Save" button), and
    follow that from the click to the disk; 300 lines you understand beat 30,000 you have scrolled
    past. Change a value, e.g. timeout = 30 to timeout = 1, and see what breaks. You will meet
    something silly, such as "if (count == 17) return;", and want to delete it. Wait. Somebody put
    it there on a bad day, for a reason; find the reason first, and then decide. And be kind about
    the comments. The software that landed Apollo 11 on the Moon in July 1969 is public now, and
    anyone can read it. In the landing code, beside two of the instructions, a programmer has
    written: "TEMPORARY, I HOPE HOPE HOPE". Both were still there at touchdown. So, probably, is
    yours: that quick fix from last spring, marked "TODO: tidy up", on which the whole company now
    depends.
    `,
  ),
];
