import { type CustomScheme, protocol } from "electron";

/**
 * Adds schemes to those that the work registers. The system takes one list of them in a run of the
 * app, and the sign-in client hands one over itself.
 */
export function registerAlong(schemes: CustomScheme[], work: () => void): void {
  const { registerSchemesAsPrivileged } = protocol;
  protocol.registerSchemesAsPrivileged = (others) =>
    registerSchemesAsPrivileged([...others, ...schemes]);
  try {
    work();
  } finally {
    protocol.registerSchemesAsPrivileged = registerSchemesAsPrivileged;
  }
}
