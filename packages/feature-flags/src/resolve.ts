import { FEATURE_FLAGS, type FlagDefinition, type FlagRegistry } from "./registry";

type FlagValue<Definition> = Definition extends { options: readonly (infer Option)[] }
  ? Option
  : boolean;

/** One valid value for every flag of a registry, in its order. */
type FlagValues<Registry extends FlagRegistry> = {
  -readonly [Key in keyof Registry]: FlagValue<Registry[Key]>;
};
export type FeatureFlagSnapshot = FlagValues<typeof FEATURE_FLAGS>;

interface FlagRow {
  key: string;
  override?: unknown;
}

export function isValidValue(flag: FlagDefinition, value: unknown): boolean {
  if (flag.type === "boolean") return typeof value === "boolean";
  return typeof value === "string" && flag.options.includes(value);
}

/** Resolves a registry from rows; the last row of a key counts, an invalid override doesn't. */
export function resolveWithRegistry<Registry extends FlagRegistry>(
  registry: Registry,
  rows: readonly FlagRow[],
): FlagValues<Registry> {
  return valuesFrom(registry, new Map(rows.map(({ key, override }) => [key, override])));
}

export function resolveFlags(rows: readonly FlagRow[]): FeatureFlagSnapshot {
  return resolveWithRegistry(FEATURE_FLAGS, rows);
}

export function defaultSnapshot(): FeatureFlagSnapshot {
  return resolveFlags([]);
}

/** Keeps the valid values of anything received or stored; every other flag takes its default. */
export function coerceSnapshot(value: unknown): FeatureFlagSnapshot {
  const isRecord = typeof value === "object" && value !== null;
  return valuesFrom(FEATURE_FLAGS, new Map(isRecord ? Object.entries(value) : []));
}

function valuesFrom<Registry extends FlagRegistry>(
  registry: Registry,
  values: ReadonlyMap<string, unknown>,
): FlagValues<Registry> {
  const resolved = Object.entries(registry).map(([key, flag]) => {
    const value = values.get(key);
    return [key, isValidValue(flag, value) ? value : flag.default];
  });
  return Object.fromEntries(resolved);
}
