/** Shown until it is known what the window is to show. */
export const LoadingNotice = () => (
  <div className="grid h-dvh place-items-center text-muted-foreground text-sm">Loading…</div>
);
