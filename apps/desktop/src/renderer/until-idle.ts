/** For what may come after the first screen has. */
export const untilIdle = () =>
  new Promise<void>((resolve) => {
    requestIdleCallback(() => resolve());
  });
