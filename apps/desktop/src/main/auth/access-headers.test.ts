/*
 * Checks that only a staging build with both values sends the access headers, and that one lacking
 * either warns instead.
 */
import { expect, test, vi } from "vitest";
import { accessHeaders } from "./access-headers";

const both = { CF_ACCESS_CLIENT_ID: "id", CF_ACCESS_CLIENT_SECRET: "secret" };
const headers = { "CF-Access-Client-Id": "id", "CF-Access-Client-Secret": "secret" };

// The columns are build, environment, expected headers and number of warnings. An empty secret
// counts as a missing one.
test.each([
  ["staging", both, headers, 0],
  ["staging", { CF_ACCESS_CLIENT_ID: "id" }, {}, 1],
  ["staging", { ...both, CF_ACCESS_CLIENT_SECRET: "" }, {}, 1],
  ["production", both, {}, 0],
  ["local", {}, {}, 0],
] as const)("a %s build with %o sends %o", (envName, environment, expected, warnings) => {
  const warned = vi.spyOn(console, "warn").mockReturnValue();
  expect(accessHeaders(envName, environment)).toEqual(expected);
  expect(warned).toHaveBeenCalledTimes(warnings);
});
