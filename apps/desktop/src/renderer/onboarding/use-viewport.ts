/*
 * Reads the size on the first render and again at each resize event, through one listener that
 * lives as long as the component.
 */
import { useEffect, useState } from "react";

const readViewport = () => ({ width: window.innerWidth, height: window.innerHeight });

/** The window's inner size, also after it changes. */
export function useViewport() {
  const [viewport, setViewport] = useState(readViewport);
  useEffect(() => {
    const update = () => setViewport(readViewport());
    window.addEventListener("resize", update);
    return () => window.removeEventListener("resize", update);
  }, []);
  return viewport;
}
