import type { WrittenLesson } from "../course-types";

export const lesson68: WrittenLesson = {
  title: "Typing for machines",
  kind: "code",
  skills: ["home_row"],
  passWpm: 91,
  screens: [
    {
      kind: "warmup",
      label: "From the manual",
      note: "A reader forgives a slip and a computer doesn't, so typing code is accuracy work with a few odd keys. Even if you never write a program, the brackets and underscores turn up in spreadsheets and passwords. Warm up in plain English.",
      body: [
        "If the kettle does not work, check that it is plugged in.",
        "If it is plugged in, check that it is a kettle.",
        "If it is not a kettle, go back to the first step.",
      ],
    },
    {
      kind: "prose",
      label: "How code is typed",
      note: 'Most code is words. What slows people down are the signs between them, and these come in fixed company: a bracket next to a name, a comma before a space, a semicolon before Enter. Learn the company, as you learned TH.\n\nType names as words. "last_seen" is LAST and SEEN with a reach to the hyphen key, Shift held by the other hand.\n\nLook at the end of each line before you leave it. That\'s where the missing signs are.\n\nThe next screen asks a database who ate the cake. Lines that begin with two hyphens are remarks for people, and the machine skips them. The rest is real SQL: a database with these tables would answer. Most of it reads like English in a hurry.',
    },
    {
      kind: "blend",
      label: "Who ate the cake?",
      note: "No capitals at the start of lines, and no mercy at their ends. Keep the signs a little slower than the words; you win the speed back in the remarks.",
      body: [
        "-- the cake was in the kitchen at noon and gone by four",
        "select name from guests where arrived < 4 and likes_cake;",
        "-- that gives us nine people and, for some reason, the dog",
        "delete from suspects where name = 'the dog';",
        "-- he was asleep under the piano and has witnesses",
        "select name, excuse from suspects order by excuse;",
        "-- two of them were in the garden, looking for the third",
        "select owner from forks where state = 'sticky';",
        "-- only one fork, and it belongs to the person asking",
        "update guests set dessert = 'none' where name = 'me';",
        "-- case closed, and please do not read the log",
      ],
    },
  ],
};
