/*
 * Tests the store of practised texts on a fresh in-memory database with a faked clock, so that
 * stamps can be compared exactly. The cases cover when two texts count as one, which rows go once
 * there are more than fifty, and the separation of users and profiles.
 */
import { openDatabase } from "@quillfield/db";
import { SavedCustomText } from "@quillfield/validators/custom-texts";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { createCustomTextStore } from "./custom-text-store";

const personal = { userId: "user", organizationId: null };

describe("createCustomTextStore", () => {
  let store: ReturnType<typeof createCustomTextStore>;
  const bodies = (organizationId: string | null = null) =>
    store.list("user", organizationId).map(({ body }) => body);

  beforeEach(() => {
    vi.useFakeTimers({ now: 1_000 });
    store = createCustomTextStore(openDatabase(":memory:").raw);
  });
  afterEach(() => void vi.useRealTimers());

  test("saves a text once, whatever space is around it", () => {
    const first = store.remember({ ...personal, body: "one\n\ttwo\u00a0 three" });
    expect(SavedCustomText.parse(first)).toMatchObject({
      preview: "one two three",
      charCount: 15,
      wordCount: 3,
      runCount: 1,
    });
    // Only the space around the text differs, so this is the same text. The clock still reads
    // 1,000, and the stamp becomes 1,000 + 1.
    const again = store.remember({ ...personal, body: "\ufeff one\n\ttwo\u00a0 three \n" });
    expect(again).toEqual({ ...first, runCount: 2, lastUsedAt: 1_001 });
    expect(store.remember({ ...personal, body: " \n" })).toBeNull();
    // Space inside the text counts: the preview is the same, but the body isn't, which makes a
    // second row.
    store.remember({ ...personal, body: "one two three" });
    expect(bodies()).toHaveLength(2);
  });

  test("keeps the fifty texts used last, also when the clock goes back", () => {
    for (let count = 0; count < 50; count++) {
      // Each save happens one millisecond earlier by the clock, yet the stamps rise from 10,000
      // for "text 0" to 10,049 for "text 49".
      vi.setSystemTime(10_000 - count);
      store.remember({ ...personal, body: `text ${count}` });
    }
    store.remember({ ...personal, body: "text 0" });
    // "text 0" was just used again, which leaves "text 1" as the oldest.
    store.remember({ ...personal, body: "text 50" });
    expect(bodies()).toHaveLength(50);
    expect(bodies().slice(0, 3)).toEqual(["text 50", "text 0", "text 49"]);
    expect(bodies()).not.toContain("text 1");
  });

  test("keeps users and profiles apart", () => {
    const text = store.remember({ ...personal, body: "mine" });
    store.remember({ userId: "user", organizationId: "school", body: "mine" });
    expect(store.remove("user", "school", text?.id ?? "")).toBe(false);
    expect(store.remove("somebody", null, text?.id ?? "")).toBe(false);
    expect(store.remove("user", null, text?.id ?? "")).toBe(true);
    expect([bodies(), bodies("school")]).toEqual([[], ["mine"]]);
  });
});
