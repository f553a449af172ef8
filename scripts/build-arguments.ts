/*
 * Turns the build's command line into an environment, a switch for Electron and a list of parts.
 * All that it doesn't know is collected first, so that one error can name everything at once.
 */
import { parseArgs } from "node:util";
import { targets } from "./build-changed.ts";
import { environments } from "./settings.ts";

/** Reads what the build was called with; throws a sentence that names all it takes. */
export function readBuildArguments(args: string[]) {
  // Not strict, so that unknown options and values of the wrong type are returned instead of
  // thrown: `--electron=yes` arrives as the string "yes" and is refused below.
  const { values, positionals } = parseArgs({
    args,
    options: { environment: { type: "string" }, electron: { type: "boolean" } },
    allowPositionals: true,
    strict: false,
  });
  const { environment: name = "local", electron = false, ...others } = values;
  const environment = environments.find((known) => known === name);
  // Filtering `targets` keeps their order and drops repeats: "service main main" gives main,
  // service.
  const wanted = targets.filter((target) => positionals.includes(target));

  const refused = [
    ...Object.keys(others).map((option) => `--${option}`),
    ...(environment ? [] : [`--environment=${name}`]),
    ...(typeof electron === "boolean" ? [] : [`--electron=${electron}`]),
    ...positionals.filter((text) => !targets.some((target) => target === text)),
  ];
  if (!environment || refused.length > 0) {
    throw new Error(
      `The build doesn't know ${refused.join(" ")}: it takes --environment=${environments.join("|")}, --electron, and the names of parts to build alone (${targets.join(", ")}).`,
    );
  }
  return { environment, electron: Boolean(electron), wanted };
}
