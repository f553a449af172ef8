import { KEYBOARD_LAYOUTS, type KeyboardLayout, LAYOUT_ROWS } from "@quillfield/engine";
import { chrome, enterCap, type KeyCap, makeCap } from "./key-cap";

/** Every row of every keyboard is this wide. */
export const ROW_UNITS = 60;

/** The frame of one row: the keys around the characters, and the characters' widths. */
export interface RowGeometry {
  lead?: KeyCap;
  keyUnits: number;
  lastKeyUnits?: number;
  tail?: KeyCap;
}

const ANSI_GEOMETRY: readonly RowGeometry[] = [
  { keyUnits: 4, tail: chrome("backspace", "backspace", 8) },
  { lead: chrome("tab", "tab", 6), keyUnits: 4, lastKeyUnits: 6 },
  { lead: chrome("capslock", "caps", 7), keyUnits: 4, tail: enterCap(9) },
  {
    lead: chrome("shift-left", "shift", 9),
    keyUnits: 4,
    tail: chrome("shift-right", "shift", 11),
  },
];

/** The tall Enter key is two keys here: only its upper half is measured. */
const ISO_GEOMETRY: readonly RowGeometry[] = [
  { keyUnits: 4, tail: chrome("backspace", "backspace", 8) },
  { lead: chrome("tab", "tab", 6), keyUnits: 4, tail: enterCap(6) },
  { lead: chrome("capslock", "caps", 7), keyUnits: 4, tail: chrome("enter-lower", "", 5) },
  {
    lead: chrome("shift-left", "shift", 5),
    keyUnits: 4,
    tail: chrome("shift-right", "shift", 11),
  },
];

const BOTTOM_ROW: readonly KeyCap[] = [
  chrome("ctrl-left", "ctrl", 5),
  chrome("alt-left", "alt", 5),
  chrome("cmd-left", "cmd", 6),
  { id: "space", label: "space", units: 28, sources: [" "] },
  chrome("cmd-right", "cmd", 6),
  chrome("alt-right", "alt", 5),
  chrome("ctrl-right", "ctrl", 5),
];

export function geometryFor(layout: KeyboardLayout): readonly RowGeometry[] {
  return layout === "azerty" ? ISO_GEOMETRY : ANSI_GEOMETRY;
}

/** Fails on a table whose rows don't line up, so that a broken keyboard never gets drawn. */
function buildRows(layout: KeyboardLayout): readonly (readonly KeyCap[])[] {
  const geometry = geometryFor(layout);
  const characterRows = LAYOUT_ROWS[layout].map(({ unshifted, shifted }, index) => {
    const row = geometry[index];
    if (!row) throw new Error(`${layout} has no geometry for row ${index}`);
    const caps = buildRow([...unshifted], [...shifted], row);
    const total = caps.reduce((sum, cap) => sum + cap.units, 0);
    if (total !== ROW_UNITS) {
      throw new Error(`${layout} row ${index} sums to ${total}, not ${ROW_UNITS}`);
    }
    return caps;
  });
  return [...characterRows, BOTTOM_ROW];
}

function buildRow(plain: string[], shifted: string[], row: RowGeometry): KeyCap[] {
  const { lead, keyUnits, lastKeyUnits = keyUnits, tail } = row;
  const caps = plain.map((char, column) =>
    makeCap(char, shifted[column] ?? char, column === plain.length - 1 ? lastKeyUnits : keyUnits),
  );
  return [...(lead ? [lead] : []), ...caps, ...(tail ? [tail] : [])];
}

const ROWS_BY_LAYOUT = new Map(KEYBOARD_LAYOUTS.map((layout) => [layout, buildRows(layout)]));
const CAPS_BY_LAYOUT = new Map([...ROWS_BY_LAYOUT].map(([layout, rows]) => [layout, rows.flat()]));

export function rowsFor(layout: KeyboardLayout): readonly (readonly KeyCap[])[] {
  return ROWS_BY_LAYOUT.get(layout) ?? [];
}

/** All keys of a layout in reading order. */
export function capsFor(layout: KeyboardLayout): readonly KeyCap[] {
  return CAPS_BY_LAYOUT.get(layout) ?? [];
}

export const KEYBOARD_ROWS = rowsFor("qwerty");
