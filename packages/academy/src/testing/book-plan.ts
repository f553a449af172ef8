/**
 * The book's plan, one section a line: its group within the chapter, its blocks with what each of
 * them is or how many it holds, its questions, and its slide ("bare": without a standfirst).
 */
const PLAN = `
ch1-s1  | - | lede p                                       | 2 | statement struck
ch1-s2  | - | p statgrid:4 p p                             | 3 | stats
ch1-s3  | 1 | p p p box:truth                              | 2 | myth bare
ch1-s4  | 1 | p p p                                        | 2 | myth bare
ch1-s5  | 1 | p box:caution                                | 2 | myth bare
ch1-s6  | 1 | p p evidence                                 | 2 | myth bare
ch1-s7  | - | p bignum p p                                 | 2 | hero bare
ch1-s8  | - | table:3x5 box:caution                        | 2 | timeline bare
ch2-s1  | - | lede                                         | 2 | statement struck
ch2-s2  | - | p p box:truth                                | 3 | myth
ch2-s3  | - | figure:posture table:3x12                    | 3 | figure:posture
ch2-s4  | 1 | p box:rule                                   | 2 | myth bare
ch2-s5  | 1 | p p                                          | 2 | myth bare
ch2-s6  | - | p numlist:5                                  | 3 | statement
ch2-s7  | 2 | src table:4x3 p p                            | 3 | stats
ch2-s8  | 2 | table:2x5 p p                                | 3 | statement struck
ch2-s9  | - | p numlist:4 p                                | 2 | statement struck
ch2-s10 | - | p table:3x4                                  | 2 | statement
ch3-s1  | - | lede p figure:hands                          | 2 | figure:hands
ch3-s2  | - | p figure:keyboard table:3x9                  | 3 | figure:keyboard
ch3-s3  | - | p figure:reach p                             | 3 | statement struck
ch3-s4  | - | p table:3x3                                  | 3 | myth bare
ch3-s5  | 1 | p                                            | 2 | statement struck
ch3-s6  | 1 | p box:rule                                   | 2 | statement
ch4-s1  | - | lede                                         | 2 | statement struck
ch4-s2  | - | p statgrid:3                                 | 3 | stats
ch4-s3  | - | p timeline:6                                 | 3 | timeline
ch4-s4  | - | p p box:rule h3 table:2x4 p                  | 3 | myth bare
ch4-s5  | - | table:3x7 box:caution                        | 3 | statement
ch4-s6  | - | table:2x4 p                                  | 2 | hero bare
ch4-s7  | - | numlist:4                                    | 2 | statement struck
practice-paragraphs-s1 | - | lede                          | 0 | statement struck
practice-paragraphs-s2 | - | p numlist:4                   | 0 | statement
practice-paragraphs-s3 | - | src passages:7                | 0 | statement
practice-paragraphs-s4 | - | src passages:7                | 0 | statement
practice-paragraphs-s5 | - | src passages:6                | 0 | statement
practice-paragraphs-s6 | - | box:rule                      | 0 | statement
`;

export const BOOK_PLAN = PLAN.trim()
  .split("\n")
  .map((line) => {
    const [id = "", group, blocks, questions, slide] = line.split("|").map((part) => part.trim());
    return { id, group, blocks, questions: Number(questions), slide };
  });

/** The passages of the appendix, in the order of their cards. */
export const PASSAGE_IDS = [
  "pp-a-walk-among-trees",
  "pp-british-weather",
  "pp-the-boy-who-kept-going",
  "pp-baking-a-loaf-of-bread",
  "pp-how-cheese-is-made",
  "pp-learning-an-instrument",
  "pp-the-beauty-of-sri-lanka",
  "pp-a-morning-on-the-reef",
  "pp-coffee-from-farm-to-cup",
  "pp-your-first-five-kilometres",
  "pp-why-libraries-matter",
  "pp-the-night-sky",
  "pp-a-tour-of-the-solar-system",
  "pp-how-science-actually-works",
  "pp-what-artificial-intelligence-really-does",
  "pp-the-human-heart",
  "pp-fatty-liver-disease",
  "pp-small-savings-long-horizons",
  "pp-writing-an-email-people-read",
  "pp-reading-somebody-else-s-code",
];
