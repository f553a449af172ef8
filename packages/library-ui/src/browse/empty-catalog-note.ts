/** A catalog that couldn't be read is empty too. */
export const emptyCatalogNote = (isOffline: boolean): string =>
  isOffline
    ? "You are offline. The passages appear here once you are connected."
    : "Nothing to practise here yet — check back soon.";
