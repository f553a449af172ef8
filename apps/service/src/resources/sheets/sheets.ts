/*
 * Lists the printable sheets in one array, with one finger map for each keyboard layout among the
 * fixed entries. An entry holds its id and its words ready, but its pages only as a function, so
 * whoever reads the list builds nothing until `document` is called. The map entries come from the
 * engine's layouts, so a layout added there turns up here by itself.
 */
import { KEYBOARD_LAYOUTS, LAYOUT_NAMES } from "@quillfield/engine";
import type { TDocumentDefinitions } from "pdfmake/interfaces";
import { commonWords } from "./common-words";
import { deskChecklist } from "./desk-checklist";
import { fingerMap } from "./finger-maps";
import { passagesToCopy } from "./passages";
import { practiceLog } from "./practice-log";
import { sessionCard } from "./session-card";

export interface Sheet {
  id: string;
  title: string;
  description: string;
  document: () => TDocumentDefinitions;
}

/** Everything to print, in the order in which a learner comes to need it. */
export const SHEETS: readonly Sheet[] = [
  {
    id: "desk-checklist",
    title: "Ten minutes at your desk",
    description: "Chair, keyboard, screen and light, to go through once with a pen. One page.",
    document: deskChecklist,
  },
  ...KEYBOARD_LAYOUTS.map((layout) => ({
    id: `finger-map-${layout}`,
    title: `Finger map, ${LAYOUT_NAMES[layout]}`,
    description: "Every key in its finger’s colour, and the letters alone for the wall. Two pages.",
    // `fingerMap` needs a layout and `document` takes no arguments, so each entry closes over its
    // own layout, the same one that its id ends in.
    document: () => fingerMap(layout),
  })),
  {
    id: "session-card",
    title: "Twenty-minute card",
    description: "The parts of a practice session, and what your slips tell you. Fold or cut it.",
    document: sessionCard,
  },
  {
    id: "practice-log",
    title: "Practice log for eight weeks",
    description: "A tick for each day, and a curve to draw from your own figures. One page.",
    document: practiceLog,
  },
  {
    id: "common-words",
    title: "The hundred commonest words",
    description: "Half of all written English, in ten rows for ten days. One page.",
    document: commonWords,
  },
  {
    id: "passages",
    title: "Twenty passages to copy",
    description:
      "For typing from paper, with the words counted at the end of each line. Ten pages.",
    document: passagesToCopy,
  },
];
