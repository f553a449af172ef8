// @vitest-environment jsdom
import { beforeEach, expect, test } from "vitest";
import { createAnswerGuard } from "./create-answer-guard";
import { createProfileGuard } from "./create-profile-guard";
import { useAccount } from "./use-account";
import { useSession } from "./use-session";

const user = (id: string) => useSession.getState().setUser({ id, name: "", email: "" });
/**
 * Holds just a user id and an organisation, hence the cast; a null organisation stands for the
 * personal profile.
 */
const profile = (id: string, activeOrganizationId: string | null = null) =>
  useAccount.setState({ me: { user: { id }, activeOrganizationId } as never });

// Both stores outlive a test, so the session and the account are emptied before each one.
beforeEach(() => {
  useSession.getState().setUser(null);
  useAccount.getState().clear();
});

test("an answer counts until a later request's has come", () => {
  const answers = createAnswerGuard();
  const [first, second, third] = [answers.expect(), answers.expect(), answers.expect()];
  // The calls run from left to right. The third answer overtakes the second, which is then
  // refused, while the third itself still counts when asked again.
  expect([first(), third(), second(), third()]).toEqual([true, true, false, true]);
  const dropped = answers.expect();
  // Dropping refuses only requests already made; one expected afterwards counts as usual.
  answers.drop();
  expect([dropped(), answers.expect()()]).toEqual([false, true]);
});

// The last column says whether the answer still counts. An account that can't be read is no sign
// of a switch, so it doesn't refuse the answer.
test.each([
  ["another profile", () => profile("ada", "club"), false],
  ["another user", () => user("ben"), false],
  ["nobody", () => useSession.getState().setUser(null), false],
  ["the same profile", () => profile("ada"), true],
  ["an account that can't be read", () => useAccount.setState({ me: null }), true],
])("what was asked for one profile and answered for %s", (_, change, counts) => {
  const answers = createProfileGuard();
  user("ada");
  // Asked before the account is known; the first profile to arrive for the same user must not
  // refuse it.
  const early = answers.expect();
  profile("ada");
  const isCurrent = answers.expect();
  expect(early()).toBe(true);
  change();
  expect(isCurrent()).toBe(counts);
});

test("an outage doesn't hide a switch, and the next user's first requests count", () => {
  const answers = createProfileGuard();
  user("ada");
  profile("ada");
  const before = answers.expect();
  // The null in between must not wipe out what was known: the request was made under the personal
  // profile, so "club" still counts as a switch.
  useAccount.setState({ me: null });
  profile("ada", "club");
  expect(before()).toBe(false);
  user("ben");
  // Asked after the user changed but before the new account is there, so the previous user's
  // profile must not be held against it.
  const first = answers.expect();
  profile("ben");
  expect(first()).toBe(true);
});
