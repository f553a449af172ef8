/**
 * The course's plan, one lesson a line: its place, its speed in words a minute, the screen that
 * decides it, its kind, its new keys, and the kinds of its screens (in brackets: nothing to type).
 */
const PLAN = String.raw`
 1   6 5 index            | F J                 | isolate anchor alternate blend timed
 2   7 7 middle           | D K                 | warmup isolate anchor alternate blend blend timed
 3   7 7 ring             | S L                 | warmup isolate anchor alternate blend blend timed
 4   8 6 pinky            | A ;                 | warmup isolate anchor blend words timed
 5   9 5 review           | none                | warmup isolate alternate words timed
 6  10 7 index-lateral    | G H                 | warmup isolate anchor alternate blend words timed
 7  10 7 up-middle        | E I                 | warmup isolate anchor alternate blend words timed
 8  11 7 up-index         | R U                 | warmup isolate anchor alternate blend words timed
 9  12 7 up-index-lateral | T Y                 | warmup isolate anchor alternate blend words timed
10  13 5 review           | none                | warmup isolate alternate words timed
11  13 7 up-ring          | W O                 | warmup isolate anchor alternate blend words timed
12  14 7 up-pinky         | Q P                 | warmup isolate anchor alternate blend words timed
13  15 5 review           | none                | warmup isolate alternate words timed
14  16 7 down-index       | V M                 | warmup isolate anchor alternate blend words timed
15  16 7 down-index-lateral | B N                 | warmup isolate anchor alternate blend words timed
16  17 6 down-middle      | C ,                 | warmup isolate anchor blend words timed
17  18 6 down-ring        | X .                 | warmup isolate anchor blend words timed
18  19 6 down-pinky       | Z /                 | warmup isolate anchor blend words timed
19  19 5 review           | none                | warmup isolate alternate words timed
20  20 3 assessment       | none                | warmup prose timed (checklist)
21  20 4 shift            | RSHIFT              | warmup isolate blend timed
22  21 4 shift            | LSHIFT              | warmup isolate blend timed
23  21 5 shift-flow       | none                | warmup blend blend words timed
24  22 4 punct            | '                   | warmup isolate blend timed
25  22 4 punct            | none                | warmup isolate blend timed
26  23 4 punct            | -                   | warmup isolate blend timed
27  23 3 punct-flow       | none                | warmup prose timed
28  24 4 numbers          | 4 5 6 7             | warmup isolate blend timed
29  24 4 numbers          | 3 8                 | warmup isolate blend timed
30  25 4 numbers          | 2 9                 | warmup isolate blend timed
31  26 4 numbers          | 1 0                 | warmup isolate blend timed
32  26 3 numbers-flow     | none                | warmup prose timed
33  27 5 symbols          | none                | warmup isolate isolate blend timed
34  27 5 symbols          | [ ]                 | warmup isolate isolate blend timed
35  28 5 symbols          | = \ GRAVE           | warmup isolate isolate blend timed
36  28 5 control          | TAB ENTER BKSP CAPS | warmup isolate blend blend timed
37  29 3 prose            | none                | warmup prose timed
38  29 3 prose            | none                | warmup prose timed
39  30 4 applied          | none                | warmup prose blend timed
40  30 3 assessment       | none                | warmup prose timed (checklist)
41  32 4 bigram           | none                | warmup ngram words timed
42  34 4 bigram           | none                | warmup ngram words timed
43  36 4 trigram          | none                | warmup ngram words timed
44  38 4 trigram          | none                | warmup ngram words timed
45  40 4 double           | none                | warmup ngram words timed
46  42 3 sfb              | none                | warmup sfb timed
47  43 3 sfb              | none                | warmup sfb timed
48  45 4 words            | none                | warmup words burst timed
49  47 4 words            | none                | warmup words burst timed
50  49 4 words            | none                | warmup words burst timed
51  51 3 chain            | none                | warmup ngram timed
52  53 5 rollover         | none                | warmup ngram ngram words timed
53  55 4 rhythm           | none                | warmup prose burst timed
54  57 4 span             | none                | warmup prose burst timed
55  59 3 endurance        | none                | warmup prose timed
56  60 2 assessment       | none                | warmup timed (checklist)
57  62 3 diagnose         | none                | warmup (checklist) prose
58  65 3 remediate        | none                | warmup (prose) isolate
59  67 4 remediate        | none                | warmup (prose) words timed
60  70 2 burst            | none                | warmup burst (prose)
61  72 2 paced            | none                | warmup prose
62  75 2 progressive      | none                | warmup prose
63  78 2 sustained        | none                | warmup prose
64  80 3 accuracy         | none                | warmup prose timed
65  83 1 plateau          | none                | warmup (checklist) (prose)
66  85 3 advanced         | none                | warmup (prose) words
67  88 3 keypad           | none                | warmup isolate timed
68  91 3 code             | none                | warmup (prose) blend
69  93 4 dictation        | none                | warmup (prose) (prose) timed
70  96 1 compose          | none                | warmup (prose) (checklist)
71  98 3 cert             | none                | warmup (prose) timed
72 101 2 assessment       | none                | warmup timed (checklist)
`;

/**
 * Turns the table above into records, one for each line. The trim has to come first, because the
 * template opens and closes with a line break: without it the split would add an empty row at each
 * end, with an ordinal of 0 and a passWpm of NaN. The records keep the order in which the lines
 * are written. Nothing here sorts them or checks that the ordinals run on without a gap, so a new
 * line must go in its place with its own number.
 */
export const COURSE_PLAN = PLAN.trim()
  .split("\n")
  .map((line) => {
    // The bar separates the columns, so a key can't be written as a bar in the plan. The trim
    // takes off the spaces that align the columns, and the later splits on white space rely on it:
    // a leading space would give an empty first word and move every field along by one. A line
    // without its last two columns would not fail here, but would get one key and one screen that
    // are empty strings.
    const [head = "", keys = "", screens = ""] = line.split("|").map((part) => part.trim());
    const [ordinal, passWpm, gatingScreen, kind = ""] = head.split(/\s+/);
    return {
      ordinal: Number(ordinal),
      passWpm: Number(passWpm),
      gatingScreen: Number(gatingScreen),
      kind,
      newKeys: keys === "none" ? [] : keys.split(/\s+/).map((key) => (key === "GRAVE" ? "`" : key)),
      screens: screens.split(/\s+/).map((screen) => ({
        kind: screen.replace(/[()]/g, ""),
        isBlank: screen.startsWith("("),
      })),
    };
  });
