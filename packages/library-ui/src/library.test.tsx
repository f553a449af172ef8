// @vitest-environment jsdom
import { PageActionsSlotProvider, useAccount, useSession, useUi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import type { LibraryRecentEntry, LibraryTextResult } from "@quillfield/validators/library";
import { act, cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { LibraryLaunchCta, LibraryScreen, practiceLibraryText, useLibrary } from ".";
import { libraryText } from "./testing/library-text";

const tide = libraryText("tide", { name: "Low tide", languages: ["en", "de"] });
/**
 * 65 texts in all: pages of 30, 30 and 5. By name, Low tide comes first, then Note 1 to Note 64 by
 * number.
 */
const shelf = [tide, ...Array.from({ length: 64 }, (_, at) => libraryText(`Note ${at + 1}`))];

/**
 * null stands for a read that failed, an empty list for one that found nothing. getText has no
 * answer of its own, so a test queues one before it asks.
 */
const library = {
  list: vi.fn(async (): Promise<typeof shelf | null> => shelf),
  recent: vi.fn(async (): Promise<LibraryRecentEntry[] | null> => []),
  getText: vi.fn(),
  recordOpened: vi.fn(async () => true),
};
const answer = (text: LibraryTextResult) => library.getText.mockResolvedValueOnce(text);
const found: LibraryTextResult = { ok: true, body: "The tide", specialCharacters: [] };

// jsdom lacks matchMedia and scrollIntoView. The stores live in their modules and outlast a test,
// so what one left there would show in the next.
beforeEach(() => {
  window.api = { library } as never;
  window.matchMedia = () => ({ matches: false, addEventListener() {} }) as never;
  Element.prototype.scrollIntoView = vi.fn();
  useUi.setState(useUi.getInitialState(), true);
  useLibrary.setState({ recent: null, notice: null });
});
afterEach(() => {
  cleanup();
  // This forgets the calls but keeps the implementations, so a lasting mockResolvedValue goes on
  // into later tests.
  vi.clearAllMocks();
});

/**
 * The filters are rendered through PageActions, so the test supplies an element in the body for
 * them to go to.
 */
const showScreen = () =>
  render(
    <PageActionsSlotProvider value={document.body.appendChild(document.createElement("div"))}>
      <LibraryScreen />
    </PageActionsSlotProvider>,
  );

/**
 * Language buttons are named by code, as "de: Low tide", so they aren't counted. With no match the
 * list is empty rather than an error.
 */
const passages = () => screen.queryAllByRole("button", { name: /^(Practice|Use this text): / });
const button = (name: string) => screen.getByRole("button", { name });

/**
 * Thirty rows mean that the catalog has arrived and that those below the first 18, which come a
 * frame later, are there too.
 */
async function openScreen() {
  showScreen();
  await waitFor(() => expect(passages()).toHaveLength(30));
}

// The first test: from then on, texts are known.
test("a library that can't be read isn't called empty", async () => {
  library.list.mockResolvedValueOnce(null);
  library.recent.mockResolvedValueOnce(null);
  showScreen();
  expect(await screen.findAllByText(/^Couldn’t load the passages/)).toHaveLength(2);
  expect(screen.queryByText(/^Nothing/)).toBeNull();
  act(() => useAccount.setState({ me: null, loaded: true }));
  expect(screen.getAllByText(/^You are offline\./)).toHaveLength(3);
  // beforeEach doesn't reset the account, so this test does it itself.
  act(() => useAccount.setState(useAccount.getInitialState()));
});

test("a text is practised at once, and is the latest from then on", async () => {
  await openScreen();
  answer({ ...found, specialCharacters: ["ä", "ß"] });
  const info = vi.spyOn(toast, "info");
  const text = { groupId: "tide", language: "de" };
  // Set before the click, as the screen asks for the recent texts again once a passage has been
  // opened.
  library.recent.mockResolvedValue([{ text: tide, language: "de", openedAt: 1 }]);
  // Without this click the row would ask for en, the text's first language.
  fireEvent.click(button("de: Low tide"));
  fireEvent.click(button("Practice: Low tide"));
  await screen.findByText("Pick up where you left off");
  expect(library.getText).toHaveBeenCalledWith(text);
  expect(library.recordOpened).toHaveBeenCalledWith(text);
  expect(info).toHaveBeenCalledWith(expect.stringContaining("characters: ä ß. Type"));
  expect(useUi.getState()).toMatchObject({
    typingPreset: { mode: "custom", customText: "The tide" },
    typingAutoStart: true,
    typingLocked: true,
  });
});

test("a text that can't be had opens nothing, and the screen says why", async () => {
  await openScreen();
  answer({ ok: false, code: "not_found" });
  await act(async () => expect(await practiceLibraryText("tide", "pl")).toBe(false));
  expect(screen.getByRole("alert").textContent).toMatch("isn't available in the chosen language");
  // A rejected call must end as a refusal does: with a notice, not with an error thrown to the
  // caller.
  library.getText.mockRejectedValueOnce(new Error("refused"));
  await act(() => practiceLibraryText("tide", "en"));
  expect(screen.getByRole("alert").textContent).toMatch("Please try again");
  expect(useUi.getState().typingOpen).toBe(false);
  expect(library.recordOpened).not.toHaveBeenCalled();
});

test("a link's notice outlasts the loading of the screen, and no change to another", async () => {
  // The screen is chosen before the notice is set, since a later change of screen takes the notice
  // away, as the step to games shows.
  useUi.getState().setActiveScreen("library");
  useLibrary.getState().setNotice({ message: "It has been retired." });
  await openScreen();
  expect(screen.getByRole("alert").textContent).toBe("It has been retired.");
  act(() => useUi.getState().setActiveScreen("games"));
  expect(screen.queryByRole("alert")).toBeNull();
});

test("the texts stay while the service is away, also for who leaves and returns", async () => {
  await openScreen();
  // From here on each read fails, also the one after the screen is mounted again; the texts can
  // then only come from the list that the catalog module keeps.
  library.list.mockResolvedValue(null);
  await act(async () => useAccount.setState({ me: null, loaded: true }));
  expect(passages()).toHaveLength(30);
  cleanup();
  await openScreen();
  library.list.mockImplementation(async () => shelf);
});

test("a text that comes late takes the place of no run", async () => {
  // Starts a request and leaves it open, so that the test decides which answer comes first.
  // started settles with true if the text began a run.
  const ask = (groupId: string) => {
    const { promise, resolve } = Promise.withResolvers<LibraryTextResult>();
    library.getText.mockReturnValueOnce(promise);
    return { started: practiceLibraryText(groupId, "en"), resolve };
  };
  const first = ask("tide");
  const second = ask("Note 1");
  second.resolve({ ...found, body: "A note" });
  expect(await second.started).toBe(true);
  // The run with "A note" is open by now, so the late answer is dropped.
  first.resolve(found);
  expect(await first.started).toBe(false);
  expect(useUi.getState().typingPreset?.customText).toBe("A note");

  // Each case needs the run before it closed, as an open one would turn the next text away.
  act(() => useUi.getState().closeTyping());
  // As after a double click: of two requests for one text, the first answer starts the run and the
  // second must not start it over.
  const [once, twice] = [ask("tide"), ask("tide")];
  once.resolve(found);
  expect(await once.started).toBe(true);
  twice.resolve(found);
  expect(await twice.started).toBe(false);

  act(() => useUi.getState().closeTyping());
  const late = ask("tide");
  act(() => useUi.getState().openTyping({ mode: "quote" }));
  late.resolve(found);
  expect(await late.started).toBe(false);
  expect(useUi.getState().typingPreset?.mode).toBe("quote");
  // One for "A note" and one for the first tide; dropped texts aren't recorded.
  expect(library.recordOpened).toHaveBeenCalledTimes(2);
});

test("nobody sees what the user before has opened", async () => {
  useLibrary.setState({ recent: [{ text: tide, language: "en", openedAt: 1 }] });
  useSession.setState({ user: { id: "u2", name: "", email: "" } });
  // This read never settles, so an empty answer can't be what removes the entry; the change of
  // user must do it.
  library.recent.mockReturnValueOnce(new Promise(() => {}));
  await openScreen();
  expect(screen.queryByText("Pick up where you left off")).toBeNull();
});

test("pages start over with every other list, and a fresh catalog leaves them alone", async () => {
  await openScreen();
  fireEvent.click(button("Page 3"));
  expect(passages()).toHaveLength(5);
  // A new me makes the catalog be read again. The filter key stays the same, so page 3 stays open,
  // during the read and after it.
  act(() => useAccount.setState({ me: { user: { id: "u" } } as never }));
  expect(passages()).toHaveLength(5);
  await waitFor(() => expect(library.list).toHaveBeenCalledTimes(2));

  const search = screen.getByLabelText("Search passages");
  fireEvent.change(search, { target: { value: "note" } });
  expect(passages()).toHaveLength(30);
  fireEvent.keyDown(search, { key: "Enter" });
  expect(document.activeElement).toBe(button("Practice: Note 1"));
  fireEvent.change(search, { target: { value: "nowhere" } });
  expect(screen.getByText("No passages match those filters.")).toBeTruthy();
  fireEvent.click(button("Clear"));
  expect(passages()).toHaveLength(30);
  expect(document.activeElement).toBe(search);
});

test("a search that finds more than before lists what a window shows at once, then the rest", async () => {
  await openScreen();
  const search = screen.getByLabelText("Search passages");
  const names = () => passages().map((passage) => passage.textContent);
  const all = names();
  fireEvent.change(search, { target: { value: "note 1" } });
  // Note 1, and Note 10 to Note 19.
  expect(names()).toHaveLength(11);
  expect(screen.getByRole("status").textContent).toBe("11 found");
  fireEvent.change(search, { target: { value: "" } });
  // The rest lags behind: the list kept from the last paint has 11 texts, so its part from place
  // 18 on is empty at first.
  expect(names().slice(0, 18)).toEqual(all.slice(0, 18));
  await waitFor(() => expect(names()).toEqual(all));
});

test("the picker hands over one text, once it could be loaded", async () => {
  render(<LibraryLaunchCta />);
  fireEvent.click(button("From library"));
  await waitFor(() => expect(passages()).toHaveLength(30));
  fireEvent.click(button("Show more"));
  fireEvent.click(button("Show more"));
  expect(passages()).toHaveLength(65);

  answer({ ok: false, code: "network" });
  fireEvent.click(button("Use this text: Low tide"));
  await screen.findByRole("alert");
  answer(found);
  fireEvent.click(button("Use this text: Low tide"));
  // Clicked while the first text is still loading, and ignored: the failed call and the one for
  // Low tide make up the two counted below.
  fireEvent.click(button("Use this text: Note 1"));
  await waitFor(() => expect(useUi.getState().typingPreset?.customText).toBe("The tide"));
  expect(library.getText).toHaveBeenCalledTimes(2);
  expect(screen.queryByRole("dialog")).toBeNull();
});

test("a picker closed while it loads a text starts nothing", async () => {
  render(<LibraryLaunchCta />);
  fireEvent.click(button("From library"));
  await waitFor(() => expect(passages()).toHaveLength(30));
  const { promise, resolve } = Promise.withResolvers<LibraryTextResult>();
  library.getText.mockReturnValueOnce(promise);
  fireEvent.click(button("Use this text: Low tide"));
  fireEvent.click(button("Close"));
  // act lets what follows the answer run; without it the checks could pass just because nothing
  // had happened yet.
  await act(async () => resolve(found));
  expect(useUi.getState().typingOpen).toBe(false);
  expect(library.recordOpened).not.toHaveBeenCalled();
});
