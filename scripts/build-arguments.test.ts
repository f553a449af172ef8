/*
 * Checks which arguments the build accepts and that a refusal lists all the valid ones.
 */
import { expect, test } from "vitest";
import { readBuildArguments } from "./build-arguments.ts";

test("the build takes what it knows", () => {
  const local = { environment: "local", electron: false, wanted: [] };
  expect(readBuildArguments([])).toEqual(local);
  expect(readBuildArguments(["--electron", "--environment", "production"])).toEqual({
    ...local,
    environment: "production",
    electron: true,
  });
  // The parts come back in the build's own order, not in the order they were typed.
  expect(readBuildArguments(["service", "main"])).toEqual({
    ...local,
    wanted: ["main", "service"],
  });
});

// Neither a misspelled option nor a value given to a plain switch may be ignored, or the build
// would quietly make something else.
test.each([
  "--environment=prod",
  "--environment=",
  "--enviroment=production",
  "--electron=yes",
  "-e",
  "pages",
])("the build refuses %s and names what it takes", (argument) => {
  expect(() => readBuildArguments([argument])).toThrow(
    /--environment=local\|staging\|production, --electron, .*main, bridge, renderer, service/,
  );
});
