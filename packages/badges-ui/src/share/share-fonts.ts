export interface ShareFonts {
  display: string;
  sans: string;
  mono: string;
}

/** The families of the page's theme. */
export function readFonts(): ShareFonts {
  const styles = getComputedStyle(document.documentElement);
  const read = (property: string, fallback: string) =>
    styles.getPropertyValue(property).trim() || fallback;
  return {
    display: read("--font-display", "Georgia, serif"),
    sans: read("--font-sans", "system-ui, sans-serif"),
    mono: read("--font-typing", "ui-monospace, monospace"),
  };
}

/** A canvas draws in a fallback whatever hasn't been loaded when it is measured and drawn. */
export async function loadFonts({ display, sans, mono }: ShareFonts): Promise<void> {
  const faces = [
    `700 92px ${display}`,
    `400 32px ${sans}`,
    `600 32px ${sans}`,
    `400 20px ${mono}`,
    `600 20px ${mono}`,
  ];
  await Promise.allSettled(faces.map((face) => document.fonts.load(face)));
}
