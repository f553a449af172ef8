import { aboutTheGreenhouse } from "./about-the-greenhouse";
import { anAnswerToMrAshworth } from "./an-answer-to-mr-ashworth";
import { auFacteurDeCombelongue } from "./au-facteur-de-combelongue";
import { fromTheWinterStation } from "./from-the-winter-station";
import { paraQuienRiegueLasPlantas } from "./para-quien-riegue-las-plantas";
import { toMySwimmingTeacher } from "./to-my-swimming-teacher";
import { toThePeopleMovingIn } from "./to-the-people-moving-in";

export const LETTERS = [
  toThePeopleMovingIn,
  aboutTheGreenhouse,
  fromTheWinterStation,
  anAnswerToMrAshworth,
  toMySwimmingTeacher,
  auFacteurDeCombelongue,
  paraQuienRiegueLasPlantas,
];
