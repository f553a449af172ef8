import type { StoreApi } from "zustand";
import { type AnswerGuard, createAnswerGuard } from "./create-answer-guard";
import { useAccount } from "./use-account";
import { getContextKey } from "./use-context-key";
import { type SessionState, useSession } from "./use-session";

/**
 * A guard for a store of one profile's data: what was asked before another user or profile became
 * the active one is dropped. It lasts as long as the page.
 */
export function createProfileGuard(): AnswerGuard {
  const answers = createAnswerGuard();
  let shown = getContextKey();
  onUserChange(() => {
    shown = "";
    answers.drop();
  });
  useAccount.subscribe(() => {
    const active = getContextKey();
    // Empty while the account can't be read: the profile is still the same afterwards.
    if (active === "" || active === shown) return;
    if (shown !== "") answers.drop();
    shown = active;
  });
  return answers;
}

/** Whoever signs in next finds nothing in the store of the user before. */
export function forgetWithUser<State>(
  store: Pick<StoreApi<State>, "setState" | "getInitialState">,
) {
  onUserChange(() => store.setState(store.getInitialState()));
}

function onUserChange(listener: () => void): void {
  const idOf = ({ user }: SessionState) => user?.id;
  useSession.subscribe((state, before) => {
    if (idOf(state) !== idOf(before)) listener();
  });
}
