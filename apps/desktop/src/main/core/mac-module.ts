import { createRequire } from "node:module";

/** What the native modules offer that ask macOS for a permission. Each answers one of its texts. */
export interface PermissionModule {
  status(): unknown;
  request(): unknown;
}

const require = createRequire(import.meta.url);

/**
 * A native module that packages for macOS bring along. It is loaded at its first call, which throws
 * where there is none.
 */
export function macModule(name: string): PermissionModule {
  const load = () => require(name) as PermissionModule;
  return { status: () => load().status(), request: () => load().request() };
}
