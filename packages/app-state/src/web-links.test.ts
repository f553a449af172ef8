// @vitest-environment jsdom
import { afterEach, expect, test, vi } from "vitest";
import { useAccount } from "./use-account";
import { buildWebUrl, openWebPath, primeWebBaseUrl } from "./web-links";

const BASE = "https://quillfield.example";

// The account store is shared by the whole module; without this, a row's profile would leak into
// the next test.
afterEach(() => useAccount.getState().clear());

test.each([
  [undefined, "/account", `${BASE}/account`],
  [null, "/account?qf_profile=other", `${BASE}/account?qf_profile=personal`],
  ["org-1", "/account", `${BASE}/account?qf_profile=org-1`],
  ["org-1", "https://elsewhere.example/x", "https://elsewhere.example/x"],
])("in profile %s, %s opens %s", (activeOrganizationId, path, url) => {
  // Undefined leaves the account empty, so no parameter is added. Null is an account without an
  // organization, which becomes "personal" and replaces the "other" already in the path.
  if (activeOrganizationId !== undefined) {
    useAccount.setState({ me: { activeOrganizationId } as never });
  }
  expect(buildWebUrl(BASE, path)).toBe(url);
});

// Needs an address that has not been read yet, because web-links keeps it for the life of the
// module.
test("the address is asked for once at a time, and again after a failure", async () => {
  const get = vi.fn().mockRejectedValueOnce(new Error("busy"));
  get.mockResolvedValue({ webBaseUrl: BASE });
  window.api = { config: { get } } as never;
  const open = vi.spyOn(window, "open").mockReturnValue(null);

  expect(await Promise.all([primeWebBaseUrl(), primeWebBaseUrl()])).toEqual([null, null]);
  expect(get).toHaveBeenCalledTimes(1);
  openWebPath("/help");
  await vi.waitFor(() => expect(open.mock.calls[0]?.[0]).toBe(`${BASE}/help`));
  // The address is known by now, so the window opens synchronously and get stays at two calls.
  openWebPath("/again");
  expect(open.mock.calls[1]?.[0]).toBe(`${BASE}/again`);
  expect(get).toHaveBeenCalledTimes(2);
});
