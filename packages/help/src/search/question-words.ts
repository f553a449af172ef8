import { stemOf, wordsIn } from "./words";

/** What people write around the words that matter. In this app, all is about typing. */
const QUESTION_WORDS = new Set(
  `a about above actually after again ain all already also although always am an and another any
  anybody anyone anything app are aren arent as at be because been before behind being below
  between bit but by can cannot cant come comes could couldn couldnt d did didn didnt difference
  do does doesn doesnt doing don done dont else even ever every everybody everyone explain find
  for from get gets getting give go goes going got had hadnt happen happened happening happens
  has hasn hasnt have haven havent having he hello help her here hes hey hi his how i id if ill
  im in into is isn isnt it its ive just keep keeps know let lets like ll look looking lot lots m
  make makes making may maybe me mean meaning means middle might mine more much must my myself
  need needs no nobody none not now of ok on one only or our out please possible possibly
  quillfield quite re really s say saying says screen see seem seems she shes should shouldn
  shouldnt show showing shows simply so some somebody someone something still t tell ten than
  thanks that thats the their them then there theres these they theyre thing things this those
  though three to too tried try trying two type typed typing under until up us use used using ve
  very wanna want wants was wasn wasnt way we well went were werent what whats when where wheres
  which while who whos whose why will with without won wont work working works would wouldn
  wouldnt yes yet you your youre yours`.split(/\s+/),
);

/** A number says how much or when, and seldom stands in a text as it was asked. */
const tellsNothing = (word: string) => QUESTION_WORDS.has(word) || /^\d+$/.test(word);

/** The word with each two neighbouring letters swapped back. */
const unswapped = (word: string): string[] =>
  Array.from(
    { length: word.length - 1 },
    (_, at) => word.slice(0, at) + word.charAt(at + 1) + word.charAt(at) + word.slice(at + 2),
  );

/**
 * The words of a question that are to be found, each with the forms that will do. A question without
 * any is taken at its last word, which may have only begun.
 */
export function readQuestion(query: string, known: ReadonlyMap<string, unknown>): string[][] {
  const words = wordsIn(query).map((word) => {
    const isWord = known.has(word) || tellsNothing(word);
    return [word, ...(isWord ? [] : unswapped(word))];
  });
  const telling = words.filter((spellings) => !spellings.some(tellsNothing));
  return (telling.length > 0 ? telling : words.slice(-1)).map(([word = "", ...spellings]) => {
    const meant = [word, ...spellings.filter((spelling) => known.has(spelling))];
    return [...new Set(meant.flatMap((form) => [form, stemOf(form)]))];
  });
}
