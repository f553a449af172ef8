// @vitest-environment jsdom
import { useAccount } from "@quillfield/app-state";
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { AccountModeSwitcher } from "./account-mode-switcher";

const setActiveOrganization = vi.fn();
const me = vi.fn();
const lastKnownProfiles = vi.fn();
/**
 * "o1" is the one organisation listed, so any other id stands for one that the user's list lacks.
 */
const account = (activeOrganizationId: string | null) =>
  ({ activeOrganizationId, organizations: [{ id: "o1", name: "Northwind" }] }) as never;

beforeEach(() => {
  vi.clearAllMocks();
  window.api = { app: { me, lastKnownProfiles, setActiveOrganization } } as never;
});
// Takes the rendered tree away, so that the next test finds a single combobox.
afterEach(cleanup);

/**
 * The options appear only once the list is open, so the second lookup waits for them.
 */
async function choose(name: string) {
  await userEvent.click(screen.getByRole("combobox", { name: "Account" }));
  await userEvent.click(await screen.findByRole("option", { name }));
}

test("without the service, the last known profile is shown", async () => {
  // With `me` at null the component has to ask for the last known profiles.
  useAccount.setState({ me: null, switching: false });
  lastKnownProfiles.mockResolvedValueOnce(account("o1"));
  render(<AccountModeSwitcher />);
  await waitFor(() => expect(screen.getByRole("combobox").textContent).toContain("Northwind"));
});

test("the profile shown follows the account, not the choice", async () => {
  // An active id that isn't listed is shown as the id itself.
  useAccount.setState({ me: account("gone"), switching: false });
  render(<AccountModeSwitcher />);
  expect(screen.getByRole("combobox").textContent).toContain("🏢 gone");

  // A refusal must show the alert and leave the old profile selected, since the selection comes
  // from the account and not from the click.
  setActiveOrganization.mockResolvedValueOnce(false);
  await choose("👤 Personal");
  expect(await screen.findByText("Switch failed — try again")).toBeTruthy();
  expect(setActiveOrganization).toHaveBeenCalledWith(null);
  expect(screen.getByRole("combobox").textContent).toContain("🏢 gone");

  setActiveOrganization.mockResolvedValueOnce(true);
  // What the refresh after a successful switch reads; the new name can only come from here.
  me.mockResolvedValueOnce(account("o1"));
  await choose("🏢 Northwind");
  await waitFor(() => expect(screen.getByRole("combobox").textContent).toContain("Northwind"));
  expect(screen.queryByRole("alert")).toBeNull();
  expect(useAccount.getState().switching).toBe(false);
});
