/** The column that a field is named after: `pass_wpm` for `passWpm`. */
export const columnOf = (field: string): string =>
  field.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);

/** For a SELECT that answers records with these fields. */
export const selectFields = (fields: readonly string[]): string =>
  fields.map((field) => `${columnOf(field)} AS ${field}`).join(", ");

/** For an INSERT that is run with a record of these fields. */
export const insertFields = (fields: readonly string[]): string =>
  `(${fields.map(columnOf).join(", ")}) VALUES (${fields.map((field) => `@${field}`).join(", ")})`;
