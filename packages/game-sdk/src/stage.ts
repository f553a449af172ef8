/** The shortest side lengths of the drawing, in its own units; text stays readable at 1:1. */
const MIN_WIDTH = 800;
const MIN_HEIGHT = 600;
const MAX_SCALE = 1.7;

export interface Frame {
  context: CanvasRenderingContext2D;
  /** Of the drawing, in units: at least 800 by 600. */
  width: number;
  height: number;
  /** Since the frame before, in seconds; never a jump after a wait. */
  delta: number;
  /** For what sways and flickers, in seconds; stands still while the stage does, and when `calm`. */
  time: number;
  /** The player asks for little movement: only what the game is about moves. */
  calm: boolean;
}

/**
 * A canvas over the whole window, drawn once a frame. The page's own texts use the same unit, as
 * `--unit`.
 */
export function openStage(canvas: HTMLCanvasElement, draw: (frame: Frame) => void) {
  const context = canvas.getContext("2d", { alpha: false }) as CanvasRenderingContext2D;
  const reduced = matchMedia("(prefers-reduced-motion: reduce)");
  const frame: Frame = { context, width: 0, height: 0, delta: 0, time: 0, calm: reduced.matches };
  let scale = 1;
  let running = true;
  let last = 0;
  let next = 0;

  function resize() {
    const { innerWidth, innerHeight } = window;
    const unit = Math.min(innerWidth / MIN_WIDTH, innerHeight / MIN_HEIGHT, MAX_SCALE);
    // Beyond twice the density nobody sees a difference, but every frame pays for it.
    const density = Math.min(devicePixelRatio, 2);
    canvas.width = Math.round(innerWidth * density);
    canvas.height = Math.round(innerHeight * density);
    scale = unit * density;
    frame.width = innerWidth / unit;
    frame.height = innerHeight / unit;
    document.documentElement.style.setProperty("--unit", `${unit}px`);
    if (!running) paint(0);
  }

  function paint(delta: number) {
    frame.delta = delta;
    if (!frame.calm) frame.time += delta;
    context.setTransform(scale, 0, 0, scale, 0, 0);
    draw(frame);
  }

  function tick(at: number) {
    const delta = Math.min((at - last) / 1000, 0.05);
    last = at;
    paint(Math.max(delta, 0));
    // What is drawn may have stopped the stage.
    if (running) next = requestAnimationFrame(tick);
  }

  reduced.addEventListener("change", () => {
    frame.calm = reduced.matches;
  });
  addEventListener("resize", resize);
  resize();
  next = requestAnimationFrame(tick);

  return {
    setRunning(wanted: boolean) {
      if (wanted === running) return;
      running = wanted;
      last = performance.now();
      if (running) next = requestAnimationFrame(tick);
      else cancelAnimationFrame(next);
    },
  };
}
