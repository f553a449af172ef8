/*
 * Checks that readEnvironment turns debug tools off for production and throws on malformed build
 * values.
 */
import { expect, test } from "vitest";
import { readEnvironment } from ".";

const config = {
  apiBaseUrl: "http://127.0.0.1:4000",
  webBaseUrl: "http://127.0.0.1:4000",
  protocolScheme: "quillfield-staging",
  clientId: "desktop",
};

test("debug tools exist outside production alone", () => {
  const tools = ["local", "staging", "production"].map(
    (name) => readEnvironment(name, config).DEBUG_TOOLS_ENABLED,
  );
  expect(tools).toEqual([true, true, false]);
});

// Each row spoils one value of a good build: an unknown name, a capital or a leading digit in the
// scheme, a relative address, an empty client id.
test.each([
  ["test", {}],
  ["local", { protocolScheme: "Quillfield" }],
  ["local", { protocolScheme: "1field" }],
  ["local", { apiBaseUrl: "/api" }],
  ["local", { clientId: "" }],
])("a build of %s with %j doesn't run", (name, fields) => {
  expect(() => readEnvironment(name, { ...config, ...fields })).toThrow();
});
