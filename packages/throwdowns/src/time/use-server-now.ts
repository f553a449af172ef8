import { useEffect, useState } from "react";
import { useServerClock } from "./use-server-clock";

/** The service's time, with a new drawing every so often until an instant has passed. */
export function useServerNow(everyMs: number, until = Number.POSITIVE_INFINITY): number {
  const skewMs = useServerClock((clock) => clock.skewMs);
  const [, redraw] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => {
      redraw((count) => count + 1);
      if (Date.now() + skewMs > until) clearInterval(timer);
    }, everyMs);
    return () => clearInterval(timer);
  }, [everyMs, until, skewMs]);
  return Date.now() + skewMs;
}
