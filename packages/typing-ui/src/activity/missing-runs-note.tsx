/** For a new computer, which may have gone offline before it had all runs. */
export const MissingRunsNote = () => (
  <p className="text-muted-foreground text-sm">
    More of your runs may still come from your account.
  </p>
);
