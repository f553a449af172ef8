/** The nearest round step (1, 2, 5 or 10 times a power of ten) that is not finer than asked. */
export function niceStep(rough: number): number {
  if (!(rough > 0)) return 1;
  const magnitude = 10 ** Math.floor(Math.log10(rough));
  const share = rough / magnitude;
  const factor = share <= 1 ? 1 : share <= 2 ? 2 : share <= 5 ? 5 : 10;
  return Math.max(1, factor * magnitude);
}

export function niceScale(dataMax: number, targetTicks = 4): { max: number; ticks: number[] } {
  const top = Math.max(1, dataMax);
  const step = niceStep(top / targetTicks);
  const max = Math.ceil(top / step) * step;
  const ticks: number[] = [];
  for (let tick = 0; tick <= max + step / 2; tick += step) ticks.push(Number(tick.toFixed(6)));
  return { max, ticks };
}

export function xAxisTicks(min: number, max: number, targetTicks = 4): number[] {
  if (!(max > min)) return [min];
  const step = Math.max(1, Math.ceil((max - min) / targetTicks));
  const ticks: number[] = [];
  for (let tick = min; tick < max; tick += step) ticks.push(tick);
  // The end always gets its tick; one that would crowd it gives way.
  const last = ticks.at(-1);
  if (ticks.length > 1 && last !== undefined && max - last <= step / 2) ticks.pop();
  ticks.push(max);
  return ticks;
}
