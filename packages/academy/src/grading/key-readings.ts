import { type KeyReading, keyReading, type TextMap, type UnitStats } from "@quillfield/engine";

const MIN_TROUBLE_ATTEMPTS = 3;

/** Every key of a run, the most typed first. */
export const allReadings = (keys: TextMap<UnitStats>, limit = 60): KeyReading[] =>
  Object.entries(keys)
    .filter(([, { attempts }]) => attempts > 0)
    .map(([key, stats]) => keyReading(key, stats))
    .sort((a, b) => b.attempts - a.attempts || a.key.localeCompare(b.key))
    .slice(0, limit);

/** The wanted keys in their order, whichever case they were typed in; untyped ones are left out. */
export const readingsFor = (keys: TextMap<UnitStats>, wanted: readonly string[]): KeyReading[] =>
  wanted.flatMap((key) => {
    const stats = keys[key] ?? keys[key.toLowerCase()] ?? keys[key.toUpperCase()];
    return stats && stats.attempts > 0 ? [keyReading(key, stats)] : [];
  });

/** The keys that go wrong, the worst first; slowness alone is no trouble. */
export const troubleFrom = (keys: TextMap<UnitStats>, limit = 5): KeyReading[] =>
  Object.entries(keys)
    .filter(([, { attempts, errors }]) => attempts >= MIN_TROUBLE_ATTEMPTS && errors > 0)
    .map(([key, stats]) => keyReading(key, stats))
    .sort((a, b) => b.errorRate - a.errorRate || b.avgLatencyMs - a.avgLatencyMs)
    .slice(0, limit);
