/*
 * Holds the sample ad as plain data, with its two images decoded into buffers when the module
 * loads. The seeding of the ads feature turns each part into rows and adds the ids, hashes and
 * sizes itself.
 */
import squareImage from "./images/square.webp?inline";
import wideImage from "./images/wide.webp?inline";

/** The file's bytes from the data URL that the bundler makes of it. */
const bytesOf = (dataUrl: string) => Buffer.from(dataUrl.slice(dataUrl.indexOf(",") + 1), "base64");

/**
 * The slot runs from 2020 through 2099, which keeps the sample live as a fallback: an ad whose
 * slot began later and covers today is chosen ahead of it.
 */
export const sampleAd = {
  ad: {
    id: "sample-history-of-the-keys",
    kind: "image",
    status: "scheduled",
    badgeLabel: "Good to know",
    title: "Why the keys are where they are",
    subtitle: "A short history of the keyboard",
    message: "The top row has spelled QWERTY since the 1870s. Nobody is quite sure why.",
    ctaLabel: "Read the story",
    ctaUrl: "https://en.wikipedia.org/wiki/QWERTY",
  },
  slot: { startDay: "2020-01-01", endDay: "2099-12-31" },
  placements: [
    { placement: "sidebar", layout: "image-top" },
    { placement: "dashboard", layout: "image-top" },
    { placement: "compete-detail", layout: "image-top" },
    { placement: "global-view", layout: "text" },
    { placement: "academy", layout: "image-top" },
    { placement: "roadmap", layout: "text" },
  ],
  images: [
    { variant: "wide", width: 960, height: 480, bytes: bytesOf(wideImage) },
    { variant: "square", width: 480, height: 480, bytes: bytesOf(squareImage) },
  ],
} as const;
