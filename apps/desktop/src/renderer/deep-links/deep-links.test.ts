// @vitest-environment jsdom
import { useAccount, useUi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import type { DeepLinkRoute } from "@quillfield/validators/deep-links";
import { beforeEach, expect, test, vi } from "vitest";
import { NEVER_CANCELLED } from "./cancel-signal";
import { followLink } from "./follow-link";
import {
  COMPETITION_TEXT_UNAVAILABLE,
  COMPETITION_UNAVAILABLE,
  COMPETITIONS_UNREAD,
} from "./route-competition";
import { LIBRARY_UNAVAILABLE, LIBRARY_UNREAD } from "./route-library";
import { DRILL_UNAVAILABLE, ROADMAP_UNAVAILABLE } from "./route-roadmap";
import { DEEP_LINK_UNAVAILABLE, RACE_UNREAD } from "./route-throwdown";

/**
 * What the routes did, in order, as a name followed by its arguments. The fakes below write to it
 * and the tests compare it.
 */
let done: unknown[][];
/**
 * Read by the fakes at each call, so a test can go offline after they have been set up.
 */
let failing: boolean;
/** The race whose track the user is on. */
let racing: string | null;

/**
 * Makes a fake action that records its call under the given name, in whatever array done holds at
 * that moment.
 */
const note =
  (name: string) =>
  (...values: unknown[]) => {
    // Clearing a message is no outcome.
    if (values[0] !== null) done.push([name, ...values]);
  };

/**
 * Neither "pl" nor "fr" is among them, and "en" comes first, which makes it the one to fall back
 * on.
 */
const languages = [{ language: "en" }, { language: "de" }];
/**
 * The attempts left decide whether a link starts the typing or just selects the competition.
 */
const competitions = [
  { id: "open", languages, attemptsRemaining: 1 },
  { id: "used-up", languages, attemptsRemaining: 0 },
];
const drills = [
  { id: "written", passage: "text" },
  { id: "unwritten", passage: null },
];

const competitionsStore = {
  setDeepLinkError: note("error"),
  refresh: async () => {},
  current: competitions,
  // A getter, so that it follows failing. It lets a route tell a list that couldn't be read from
  // one that lacks the competition.
  get isRead() {
    return !failing;
  },
  select: note("select"),
  setLanguage: note("language"),
  // Answers null offline, as the real call may, rather than rejecting.
  fetchText: async () => (failing ? null : { body: "words" }),
};
const roadmapLinks = {
  setDeepLinkError: note("error"),
  refresh: async () => {},
  // The keyboard layout belongs to the plan, not to the drill, and must be passed on with it.
  current: () => ({ id: "plan", keyboardLayout: "dvorak", drills }),
  openDrill: note("drill"),
};

vi.mock(
  import("@quillfield/throwdowns"),
  () =>
    ({
      useThrowdown: {
        // Builds a new state for each call, so a route that asks again after a wait sees a race
        // that has begun meanwhile.
        getState: () => ({
          setDeepLinkError: note("error"),
          activeId: racing,
          phase: racing === null ? "idle" : "race",
        }),
      },
      // Passes on the id alone, so the recorded outcome doesn't depend on the name that the user
      // races under.
      enterRaceAsUser: (throwdownId: string) => note("race")(throwdownId),
    }) as never,
);
vi.mock(
  import("@quillfield/leaderboard-ui"),
  () => ({ useCompetitions: { getState: () => competitionsStore } }) as never,
);
// The factory reads roadmapLinks as it runs, while vi.mock itself is lifted above that constant.
// It works because the package is loaded only when a link is followed; a static import on the way
// would run the factory too early.
vi.mock(import("@quillfield/roadmap-ui"), () => ({ roadmapLinks }) as never);
vi.mock(
  import("@quillfield/library-ui"),
  () =>
    ({
      useLibrary: { getState: () => ({ setNotice: note("notice") }) },
      practiceLibraryText: note("practise"),
    }) as never,
);

/**
 * "group" falls back on its first language, "fr", while "bare" has none to offer.
 */
const groups = [
  { id: "group", languages: ["fr", "en"] },
  { id: "bare", languages: [] },
];

beforeEach(() => {
  done = [];
  failing = false;
  racing = null;
  useAccount.setState({ me: null });
  useUi.setState(useUi.getInitialState(), true);
  // A race that is gone and a lost connection both answer null to detail. Only app.me differs
  // between them: null offline, an object otherwise.
  window.api = {
    app: { me: async () => (failing ? null : {}) },
    throwdown: {
      detail: async ({ throwdownId }: { throwdownId: string }) =>
        failing || throwdownId === "gone" ? null : {},
    },
    library: { list: async () => (failing ? Promise.reject(new Error("offline")) : groups) },
  } as never;
});

/**
 * Follows a link that nothing stops; the last test brings a signal of its own.
 */
const follow = (link: DeepLinkRoute) => followLink(link, NEVER_CANCELLED);

// Each row gives a link, the screen it must open and the calls it must make. A link that fails
// still opens its screen, where the message is shown. In the library, "pl" falls back on the
// group's first language, "fr", and a group without languages on "en". The used-up competition is
// selected in "en" but doesn't start.
test.each<[DeepLinkRoute, string, unknown[][]]>([
  [{ kind: "throwdown", throwdownId: "r" }, "throwdowns", [["race", "r"]]],
  [{ kind: "throwdown", throwdownId: "gone" }, "throwdowns", [["error", DEEP_LINK_UNAVAILABLE]]],
  [{ kind: "roadmap", roadmapId: null }, "roadmap", []],
  [{ kind: "roadmap", roadmapId: "plan" }, "roadmap", []],
  [{ kind: "roadmap", roadmapId: "old" }, "roadmap", [["error", ROADMAP_UNAVAILABLE]]],
  [{ kind: "drill", drillId: "written" }, "roadmap", [["drill", drills[0], "dvorak"]]],
  [{ kind: "drill", drillId: "unwritten" }, "roadmap", [["error", DRILL_UNAVAILABLE]]],
  [{ kind: "library", groupId: "group", language: "en" }, "library", [["practise", "group", "en"]]],
  [{ kind: "library", groupId: "group", language: "pl" }, "library", [["practise", "group", "fr"]]],
  [{ kind: "library", groupId: "bare", language: null }, "library", [["practise", "bare", "en"]]],
  [
    { kind: "library", groupId: "gone", language: null },
    "library",
    [["notice", { message: LIBRARY_UNAVAILABLE }]],
  ],
  [
    { kind: "competition", competitionId: "used-up", language: "pl" },
    "competitions",
    [
      ["select", "used-up"],
      ["language", "en"],
    ],
  ],
  [
    { kind: "competition", competitionId: "closed", language: null },
    "competitions",
    [["error", COMPETITION_UNAVAILABLE]],
  ],
])("%j leads to %s", async (link, screen, outcome) => {
  await follow(link);
  // Even the competition without attempts leaves the typing sheet closed.
  expect(useUi.getState()).toMatchObject({ activeScreen: screen, typingOpen: false });
  expect(done).toEqual(outcome);
});

test("a competition with an attempt left starts at once, in the link's language", async () => {
  await follow({ kind: "competition", competitionId: "open", language: "de" });
  expect(done).toEqual([
    ["select", "open"],
    ["language", "de"],
  ]);
  // The text is the one that fetchText gave, and the sheet is locked and starts by itself.
  expect(useUi.getState()).toMatchObject({
    typingOpen: true,
    typingPreset: { mode: "challenge", challengeId: "open", customText: "words" },
    typingAutoStart: true,
    typingLocked: true,
  });
});

// Offline messages differ from those for things that are gone, so that nobody takes a lost
// connection for a deleted race.
test.each<[DeepLinkRoute, unknown[]]>([
  [{ kind: "throwdown", throwdownId: "r" }, ["error", RACE_UNREAD]],
  [
    { kind: "competition", competitionId: "open", language: null },
    ["error", COMPETITION_TEXT_UNAVAILABLE],
  ],
  [
    { kind: "competition", competitionId: "unknown", language: null },
    ["error", COMPETITIONS_UNREAD],
  ],
  [{ kind: "library", groupId: "group", language: null }, ["notice", { message: LIBRARY_UNREAD }]],
])("offline, %j says why it leads nowhere", async (link, message) => {
  failing = true;
  await follow(link);
  // Only the last call counts, because the known competition is selected before its text fails to
  // load.
  expect(done.at(-1)).toEqual(message);
});

test("no link leaves or covers a race, whether it came before the start or after", async () => {
  // Stands in for the toast that turns a link away, and counts how often that happens.
  const refuse = vi.spyOn(toast, "info").mockReturnValue("");
  const links: DeepLinkRoute[] = [
    { kind: "throwdown", throwdownId: "other" },
    { kind: "competition", competitionId: "open", language: null },
    { kind: "drill", drillId: "written" },
    { kind: "library", groupId: "group", language: null },
  ];
  // Puts the user on the track before the links come.
  racing = "mine";
  for (const link of links) await follow(link);
  expect(refuse).toHaveBeenCalledTimes(links.length);
  // A link to the race that the user is already in isn't turned away; it neither enters again nor
  // shows a toast.
  await follow({ kind: "throwdown", throwdownId: "mine" });
  expect(refuse).toHaveBeenCalledTimes(links.length);
  expect(done).toEqual([]);
  expect(useUi.getState()).toMatchObject({ activeScreen: "throwdowns", typingOpen: false });

  racing = null;
  // The race begins while the text is being fetched. A check made only at the start would miss it,
  // so the route has to look again before it opens the sheet.
  vi.spyOn(competitionsStore, "fetchText").mockImplementationOnce(async () => {
    racing = "mine";
    return { body: "words" };
  });
  await follow({ kind: "competition", competitionId: "open", language: null });
  expect(useUi.getState().typingOpen).toBe(false);
});

// With "mine" the user is already in the race, with null the link has to enter it. Either way the
// typing sheet, opened first, must be gone.
test.each(["mine", null])(
  "the lobby isn't left under the typing sheet (already in: %s)",
  async (race) => {
    racing = race;
    useUi.getState().openTyping();
    await follow({ kind: "throwdown", throwdownId: "mine" });
    expect(useUi.getState()).toMatchObject({ activeScreen: "throwdowns", typingOpen: false });
  },
);

test("signing out stops a link on its way", async () => {
  // Shared by both links below and changed while they run, as signing out would do.
  const signal = { cancelled: false };
  const fetchText = vi.spyOn(competitionsStore, "fetchText");
  for (const store of [competitionsStore, roadmapLinks]) {
    // Cancels in the middle of the refresh, so the routes can only notice it at a check after that
    // wait.
    vi.spyOn(store, "refresh").mockImplementation(async () => {
      signal.cancelled = true;
    });
  }
  await Promise.all([
    followLink({ kind: "competition", competitionId: "open", language: null }, signal),
    followLink({ kind: "drill", drillId: "written" }, signal),
  ]);
  // Nothing was selected, opened or reported, not even an error, and the competition's text wasn't
  // asked for.
  expect(done).toEqual([]);
  expect(fetchText).not.toHaveBeenCalled();
});
