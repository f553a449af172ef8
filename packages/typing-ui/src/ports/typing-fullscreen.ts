export interface FullscreenWindow {
  isFullscreen(): Promise<boolean>;
  setFullscreen(fullscreen: boolean): Promise<unknown>;
}

interface TypingFullscreen {
  enter(): Promise<void>;
  exit(): Promise<void>;
}

/**
 * Takes the window into fullscreen for typing and hands it back as the first `enter` found it. The
 * changes happen one at a time, in the order asked for, and never reject.
 */
export function createTypingFullscreen(window: FullscreenWindow): TypingFullscreen {
  let wasFullscreen: boolean | undefined;
  let queue = Promise.resolve();

  const enqueue = (change: () => Promise<unknown>) => {
    queue = queue.then(change).then(
      () => {},
      () => {},
    );
    return queue;
  };

  return {
    enter: () =>
      enqueue(async () => {
        wasFullscreen ??= await window.isFullscreen();
        await window.setFullscreen(true);
      }),
    exit: () =>
      enqueue(async () => {
        const leaves = wasFullscreen === false;
        wasFullscreen = undefined;
        if (leaves) await window.setFullscreen(false);
      }),
  };
}
