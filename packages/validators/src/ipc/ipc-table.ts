/**
 * Turns a contract of groups and their entries into one flat lookup from key to channel. The types
 * build the keys at compile time and the loop builds them at run time, so both must follow one
 * naming rule.
 */
interface Entry {
  readonly channel: string;
}
type Groups = Record<string, Record<string, Entry>>;

type Named<Contract extends Groups> = {
  [Group in keyof Contract & string]: {
    [Name in keyof Contract[Group] & string]: {
      key: `${Group}${Capitalize<Name>}`;
      channel: Contract[Group][Name]["channel"];
    };
  }[keyof Contract[Group] & string];
}[keyof Contract & string];

export type IpcTable<Contract extends Groups> = {
  readonly [Item in Named<Contract> as Item["key"]]: Item["channel"];
};

/** Flattens group and function into one key: `session.save` becomes `sessionSave`. */
export function toIpcTable<Contract extends Groups>(contract: Contract): IpcTable<Contract> {
  const table: Record<string, string> = {};
  for (const [group, entries] of Object.entries(contract)) {
    for (const [name, { channel }] of Object.entries(entries)) {
      // Two pairs that meet in one key, such as `a.bC` and `aB.c`, would leave just the later
      // channel.
      table[`${group}${name.charAt(0).toUpperCase()}${name.slice(1)}`] = channel;
    }
  }
  return table as IpcTable<Contract>;
}
