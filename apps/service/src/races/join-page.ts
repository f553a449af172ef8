/*
 * Answers a race's shared link with an HTML page that leads into the app. The code from the path
 * is looked up through `find`, which the caller supplies; a hit gives a page with a link in the
 * app's own scheme, a miss a page with status 404.
 */
import { openRoute, type Route } from "../http/route";
import { html } from "../sign-in/html";
import { layout } from "../sign-in/pages";
import { respond } from "../sign-in/respond";
import type { Race } from "./room-state";

/** The page behind a race's shared link: it hands the race over to the app. */
export function joinPage(scheme: string, find: (code: string) => Race | undefined): Route {
  return openRoute("GET", "/throwdowns/join-by-code/:code", ({ params }) => {
    const race = find(params.code ?? "");
    return race ? respond(openInApp(scheme, race)) : respond(noSuchRace(), 404);
  });
}

/**
 * The link carries the race's id, not the join code that the visitor came with.
 */
function openInApp(scheme: string, { id, title }: Race) {
  const link = `${scheme}://throwdown/${id}`;
  return layout(
    title,
    html`<h1>${title}</h1>
    <p class="quiet">The app opens by itself and takes you to the lobby.</p>
    <a class="button" href="${link}">Open Quillfield</a>`,
    { opens: link },
  );
}

const noSuchRace = () =>
  layout(
    "No such race",
    html`<h1>This race isn’t there</h1>
    <p class="quiet">It was removed, or it is open to invited players only. Ask its host for a new link.</p>`,
  );
