/**
 * Declares the feature flags and the types that describe them. A definition is either a boolean or
 * an enum with its options, and the key type is derived from the registry object, so adding an
 * entry there extends it.
 */
type Surface = "web" | "desktop";

interface FlagBase {
  description: string;
  surfaces: readonly Surface[];
}
export type FlagDefinition = FlagBase &
  (
    | { type: "boolean"; default: boolean }
    | { type: "enum"; options: readonly string[]; default: string }
  );
export type FlagRegistry = Readonly<Record<string, FlagDefinition>>;

/**
 * `as const` keeps the literal keys and values for the derived types, while `satisfies` checks
 * each entry without widening it.
 */
export const FEATURE_FLAGS = {
  isGamesAvailable: {
    type: "boolean",
    default: true,
    description: "Shows the Games tab in the desktop app.",
    surfaces: ["desktop"],
  },
  isAdsEnabled: {
    type: "boolean",
    default: true,
    description: "Renders scheduled promo ads on the desktop surfaces.",
    surfaces: ["desktop"],
  },
  isCodeModeAvailable: {
    type: "boolean",
    default: false,
    description: "Offers the code typing mode in Warm up and the dashboard presets.",
    surfaces: ["desktop"],
  },
  isThrowdownCustomTextAvailable: {
    type: "boolean",
    default: false,
    description: "Offers 'Custom — paste your own' as a Throwdown text source.",
    surfaces: ["web", "desktop"],
  },
} as const satisfies FlagRegistry;

export type FlagKey = keyof typeof FEATURE_FLAGS;

export const FLAG_KEYS = Object.keys(FEATURE_FLAGS) as FlagKey[];
