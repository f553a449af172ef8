import display from "@fontsource-variable/bricolage-grotesque/files/bricolage-grotesque-latin-wght-normal.woff2?inline";
import mono from "@fontsource-variable/jetbrains-mono/files/jetbrains-mono-latin-wght-normal.woff2?inline";

/**
 * The app's own typefaces. A game's page may fetch no font, not even from its own bundle, so they
 * come with the script and are made from their bytes.
 */
export async function loadFonts(): Promise<void> {
  const fonts = { Display: display, Mono: mono };
  await Promise.all(
    Object.entries(fonts).map(async ([family, dataUrl]) => {
      const bytes = Uint8Array.from(atob(dataUrl.slice(dataUrl.indexOf(",") + 1)), (character) =>
        character.charCodeAt(0),
      );
      const font = new FontFace(family, bytes.buffer, { weight: "200 800" });
      document.fonts.add(await font.load());
    }),
  ).catch(() => {}); // The system's own fonts serve as well.
}
