import {
  FRAME_CLOSED,
  FRAME_LOADED,
  MAX_MESSAGE_VALUES,
  RELAY_HOST,
} from "@quillfield/validators/game-messages";

/** Several times the text of a run that took hours; the app's page reads it in a moment. */
const MAX_LENGTH = 8_000_000;

/**
 * More than the host lets pass in a second. The browser's own process hands on every message: what
 * a game sends until the host has counted them keeps the window from its keys for many seconds.
 */
const MAX_PER_SECOND = 1_500;

/**
 * Runs in the relay's page, from this function's source text. The browser takes seconds to unpack
 * a message of millions of values: that happens here, in a process that isn't the app's page's.
 */
function relayMessages(
  relayHost: string,
  frameLoaded: string,
  frameClosed: string,
  maxValues: number,
  maxLength: number,
  maxPerSecond: number,
) {
  const gameId = location.hash.slice(1);
  const frame = document.createElement("iframe");
  frame.title = "Game";
  // Its scripts alone: no pop-ups, no forms, no way to move the window, an origin of its own.
  frame.setAttribute("sandbox", "allow-scripts");
  frame.src = `${location.protocol}//${location.host.replace(relayHost, gameId)}/index.html`;
  frame.onload = () => parent.postMessage(frameLoaded, "*");
  // The keyboard is the game's. Not at once: the browser is still giving it to this page.
  addEventListener("focus", () => setTimeout(() => frame.focus()));
  let countedFrom = 0;
  let count = 0;
  addEventListener("message", (event) => {
    if (event.source === parent) {
      frame.contentWindow?.postMessage(event.data, "*");
      return;
    }
    // Late messages of a game that has been closed.
    if (!frame.isConnected) return;
    if (performance.now() - countedFrom > 1_000) {
      countedFrom = performance.now();
      count = 0;
    }
    count += 1;
    if (count > maxPerSecond) {
      frame.remove();
      parent.postMessage(frameClosed, "*");
      return;
    }
    // A frame within the game's has no say here, but counts.
    if (!event.source || event.source !== frame.contentWindow) return;
    let values = 0;
    // What fails here is dropped: too many values, and what no message holds, such as a circle.
    const text: string | undefined = JSON.stringify(event.data, (_name, value) => {
      values += 1;
      if (values > maxValues) throw new RangeError("The message is too long");
      return value;
    });
    if (text && text.length <= maxLength) parent.postMessage(text, "*");
  });
  document.body.append(frame);
}

const SETTINGS = [
  RELAY_HOST,
  FRAME_LOADED,
  FRAME_CLOSED,
  MAX_MESSAGE_VALUES,
  MAX_LENGTH,
  MAX_PER_SECOND,
].map((value) => JSON.stringify(value));

const PAGE = `<!doctype html>
<style>
  body { margin: 0 }
  iframe { display: block; width: 100vw; height: 100vh; border: 0 }
</style>
<body><script>(${relayMessages})(${SETTINGS})</script>`;

export const answerWithRelay = () =>
  new Response(PAGE, {
    headers: {
      "Content-Type": "text/html; charset=utf-8",
      "Content-Security-Policy":
        "default-src 'none'; script-src 'unsafe-inline'; style-src 'unsafe-inline'; frame-src qf-game:; base-uri 'none'; form-action 'none'",
    },
  });
