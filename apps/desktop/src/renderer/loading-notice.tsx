/** Shown until it is known what the window is to show: mostly so soon that a text would flicker. */
export const LoadingNotice = () => (
  <div className="grid h-dvh place-items-center text-muted-foreground text-sm transition-opacity delay-300 duration-100 starting:opacity-0">
    Loading…
  </div>
);
