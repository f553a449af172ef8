const digits = (value: number, count: number) => String(value).padStart(count, "0");

/** The calendar day where the user is, as "YYYY-MM-DD". */
export const toLocalDay = (date: Date): string =>
  `${digits(date.getFullYear(), 4)}-${digits(date.getMonth() + 1, 2)}-${digits(date.getDate(), 2)}`;
