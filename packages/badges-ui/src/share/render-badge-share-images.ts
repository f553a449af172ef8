import { buildMedalSvg } from "../art/medal-svg";
import { BADGE_SHARE_VARIANTS, type BadgeShareVariant } from "./badge-share-variants";
import { type BadgeShareData, drawBadgeShareImage } from "./draw-badge-share-image";
import { loadFonts, readFonts } from "./share-fonts";

export interface BadgeShareImage {
  variant: BadgeShareVariant;
  png: Blob;
}

export async function renderBadgeShareImages(data: BadgeShareData): Promise<BadgeShareImage[]> {
  const fonts = readFonts();
  await loadFonts(fonts);
  const medal = await decodeMedal(buildMedalSvg(data.medalMarkup, data.tone));

  const images: BadgeShareImage[] = [];
  for (const variant of BADGE_SHARE_VARIANTS) {
    const canvas = document.createElement("canvas");
    canvas.width = variant.width;
    canvas.height = variant.height;
    const context = canvas.getContext("2d");
    if (!context) throw new Error("2D canvas unavailable");
    drawBadgeShareImage(context, variant, data, medal, fonts);
    images.push({ variant, png: await encode(canvas) });
  }
  return images;
}

async function decodeMedal(svg: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;
  try {
    await image.decode();
  } catch (cause) {
    throw new Error("badge medal failed to decode", { cause });
  }
  return image;
}

const encode = (canvas: HTMLCanvasElement) =>
  new Promise<Blob>((resolve, reject) => {
    canvas.toBlob(
      (png) => (png ? resolve(png) : reject(new Error("badge image failed to encode"))),
      "image/png",
    );
  });
