// @vitest-environment jsdom
import { describe, expect, test, vi } from "vitest";
import { helpDoc } from "../testing/help-doc";
import { createHelpSearch } from "./create-help-search";
import { createSearchClient } from "./create-search-client";
import type { HelpSearchHit } from "./help-search-hit";
import type { HelpWorkerMessage } from "./search-messages";

/**
 * Slugs and video ids share one list of names, so an expected result can mix both kinds.
 */
const nameOf = (hit: HelpSearchHit) => (hit.kind === "doc" ? hit.doc.slug : hit.video.id);

describe("the search", () => {
  // The numbers matter: eleven race documents and the race video make twelve for "colours", while
  // "c" begins a word in all fifteen entries.
  const { search } = createHelpSearch({
    docs: [
      helpDoc("texts", { title: "Custom texts", sections: "## Paste → type\n\nYour own words." }),
      helpDoc("keys", { title: "Custom keys", sections: "Sign-in, and more." }),
      ...Array.from({ length: 11 }, (_, at) => helpDoc(`race-${at}`, { sections: "Colours." })),
    ],
    videos: [
      { id: "film", title: "Custom texts", description: "A film." },
      { id: "race", title: "Race-day colours", description: "" },
    ],
  });

  // "cutsom" is mended by swapping its neighbours t and s, but "CUSTUM" has a wrong letter, which
  // no swap can mend. "texts keys" finds nothing, as no entry has both words. "xylophones" alone
  // finds nothing either, yet beside known words it does no harm.
  test.each([
    ["", []],
    ["  ", []],
    ["cus", ["keys", "texts", "film"]],
    ["custom texts", ["texts", "film"]],
    ["CUSTUM", ["keys", "texts", "film"]],
    ["sign-in", ["keys"]],
    ["texts keys", []],
    ["How do I type my own", ["texts"]],
    ["why isnt my cutsom text working?", ["texts", "film"]],
    ["pasting customs", ["texts"]],
    ["custom texts for xylophones, in 5 minutes", ["texts", "film"]],
    ["xylophones", []],
  ])("finds by every word, however it goes on: %j", (query, found) => {
    // Sorted, so this checks only what is found. The order is left to the tests below.
    expect(search(query).map(nameOf).sort()).toEqual([...found].sort());
  });

  // Only the second slug is a key of WAYS_OF_ASKING, where its words include "wallpaper".
  test("finds a document by what people say for it, and by that first", () => {
    const { search } = createHelpSearch({
      docs: [helpDoc("others"), helpDoc("choose-a-theme")],
      videos: [],
    });
    expect(search("wallpaper").map(nameOf)).toEqual(["choose-a-theme"]);
    expect(search("words, wallpaper").map(nameOf)).toEqual(["choose-a-theme", "others"]);
  });

  test("shows documents before videos, and twelve at most", () => {
    expect(search("custom texts").map(nameOf)).toEqual(["texts", "film"]);
    // The video comes last even though its title has the word, and as the twelfth hit it just
    // fits.
    expect(search("colours").map(nameOf).at(-1)).toBe("race");
    expect(search("c")).toHaveLength(12);
  });

  // "type" counts as a question word, but as the only word it is searched all the same. "own"
  // stands below the heading and not in it, so the heading isn't shown.
  test.each([
    ["TYPE", "Paste → type"],
    ["own", "About it."],
    ["t", "About it."],
    ["poste", "Paste → type"],
  ])("points from %j to a section, if one has the word", (query, snippet) => {
    const hit = search(query).find((found) => nameOf(found) === "texts");
    expect(hit).toMatchObject({ snippet });
  });
});

describe("the search's client", () => {
  const film = { id: "film", title: "Zebra crossing", description: "" };

  // A bare event target stands in for the worker, so a test decides when an answer or an error
  // arrives, and in which order.
  function openClient() {
    const worker = Object.assign(new EventTarget(), {
      postMessage: vi.fn<(message: HelpWorkerMessage) => void>(),
      terminate: vi.fn(),
    });
    const client = createSearchClient({ videos: [], spawnWorker: () => worker as never });
    const answer = (id: number, hits: unknown[]) =>
      worker.dispatchEvent(new MessageEvent("message", { data: { id, hits } }));
    return { worker, client, answer };
  }

  // The answers come in reverse, and id 7 belongs to no query. The blank query resolves before any
  // answer and sends nothing, which is why only two queries are counted.
  test("hands each answer to the query that it belongs to", async () => {
    const { worker, client, answer } = openClient();
    const [first, second] = [client.search("a"), client.search("ab")];
    expect(await client.search(" ")).toEqual([]);
    answer(2, ["second"]);
    answer(1, ["first"]);
    answer(7, []);
    expect([await first, await second]).toEqual([["first"], ["second"]]);
    expect(worker.postMessage.mock.calls.map(([{ kind }]) => kind)).toEqual([
      "index",
      "query",
      "query",
    ]);
  });

  test("searches on the page once the worker has failed", async () => {
    const warn = vi.spyOn(console, "warn").mockReturnValue();
    const { worker, client } = openClient();
    const waiting = client.search("theme");
    worker.dispatchEvent(new Event("error"));
    // The query that was waiting ends with no hits instead of hanging. Only later ones are
    // searched on the page.
    expect(await waiting).toEqual([]);
    expect((await client.search("theme")).map(nameOf)[0]).toBe("choose-a-theme");
    // New videos must still reach the search after the worker is lost.
    client.setVideos([film]);
    expect((await client.search("zebra")).map(nameOf)).toEqual(["film"]);
    expect(warn).toHaveBeenCalledOnce();
  });

  test("answers a query that could not be sent", async () => {
    vi.spyOn(console, "warn").mockReturnValue();
    const { worker, client } = openClient();
    worker.postMessage.mockImplementation(() => {
      throw new Error("gone");
    });
    // Unlike a query caught waiting by an error event, this one gets its real hits.
    expect((await client.search("theme")).map(nameOf)[0]).toBe("choose-a-theme");
  });
});
