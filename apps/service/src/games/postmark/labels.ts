import { pick, type Random } from "@quillfield/game-sdk/random";

/** What is written on a parcel, and trains figures, capitals and signs in turn. */
export type LabelKind = "house" | "name" | "price" | "code" | "express";

const words = (text: string) => text.trim().split(/\s+/);

const STREETS = words(`
mill oak bridge castle garden harbour hill king lake market meadow north orchard park river rose
school south station stone summer vine water west willow`);
const FIRST_NAMES = words(`
Ada Ben Clara David Emma Felix Grace Hugo Iris Jack Kate Leo Maya Noah Olga Paul Quinn Rosa Sam
Tessa Uma Victor Wanda Yusuf Zoe`);
const LAST_NAMES = words(`
Abel Brook Chen Dale East Field Green Hart Ito Jones Khan Lund Marsh Novak Olsen Park Quill Reed
Stone Tran Usman Vega West Young Zeller`);
const GOODS = words(`
apples boots candles clocks honey jam kites lamps maps mugs nails paint pears pens rope salt seeds
shoes soap socks tea tools toys wool yarn`);

const LETTERS = "ABCDEFGHJKLMNPQRSTUVWXYZ";

/** Writes one label after the other. */
function createWriter(random: Random) {
  const number = (below: number) => 1 + Math.floor(random() * (below - 1));
  const letter = () => pick([...LETTERS], random);
  const digits = (count: number) =>
    Array.from({ length: count }, () => Math.floor(random() * 10)).join("");
  const cents = () => pick(["05", "19", "25", "40", "50", "75", "80", "95"], random);
  const street = () => pick(STREETS, random);
  const first = () => pick(FIRST_NAMES, random);
  const last = () => pick(LAST_NAMES, random);
  const goods = () => pick(GOODS, random);

  const forms: Readonly<Record<LabelKind, readonly (() => string)[]>> = {
    house: [
      () => `${number(100)} ${street()}`,
      () => `${street()} ${number(100)}`,
      () => `${number(10)} ${goods()}`,
      () => `${digits(4)}`,
    ],
    name: [
      () => `${first()} ${last()}`,
      () => `${letter()}. ${last()}`,
      () => `Mr ${last()}`,
      () => `${last()}, ${first()}`,
    ],
    price: [
      () => `$${number(50)}.${cents()}`,
      () => `${number(90)}% ${goods()}`,
      () => `${goods()}: $${number(90)}`,
      () => `${number(9)}.${number(9)} kg`,
      () => `#${digits(3)}`,
    ],
    code: [
      () => `${letter()}${letter()}${number(9)} ${number(9)}${letter()}${letter()}`,
      () => `${letter()}-${digits(3)}/${number(9)}`,
      () => `(${letter()}) ${digits(3)}`,
      () => `${digits(2)}:${digits(2)} ${letter()}`,
    ],
    express: [
      () => `${first()} & ${first()} #${number(99)}`,
      () => `${first()}@${last()}.com`,
      () => `"${last()}" (${number(99)}%)`,
      () => `${letter()}${digits(2)}+${letter()}${digits(2)}*${number(9)}`,
      () => `${first()}? $${number(99)}!`,
    ],
  };
  return (kind: LabelKind) => pick(forms[kind], random)();
}

/** Each costs its sender a stamp: a figure, a sign or a capital. */
export const stampsOn = (label: string) => label.replace(/[a-z ]/g, "").length;

/** How often the player has missed a key of late, by what the key types. */
type Misses = ReadonlyMap<string, number>;

const CHOICES = 4;

/**
 * Gives labels whose first characters differ from those `taken`, so that the first key tells which is
 * meant. Of some drafts it takes the one with the most of what the player misses.
 */
export function createLabels(random: Random, misses: Misses) {
  const write = createWriter(random);
  const missesIn = (label: string) =>
    [...label].reduce((sum, character) => sum + (misses.get(character) ?? 0), 0) / label.length;

  return (
    kinds: readonly LabelKind[],
    taken: readonly string[],
  ): { kind: LabelKind; text: string } => {
    const drafts: { kind: LabelKind; text: string }[] = [];
    while (drafts.length < CHOICES) {
      const kind = pick(kinds, random);
      const text = write(kind);
      if (!taken.includes(text.charAt(0))) drafts.push({ kind, text });
    }
    return drafts.reduce((best, draft) =>
      missesIn(draft.text) > missesIn(best.text) ? draft : best,
    );
  };
}
