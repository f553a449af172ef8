import { useSession } from "@quillfield/app-state";

/**
 * Where a page that is loaded again finds the race that its user was in. The window's own: the next
 * start of the app begins without one.
 */
export function createRacePlace() {
  const key = `qf.race.${useSession.getState().user?.id}`;
  return {
    read(): string | null {
      try {
        return sessionStorage.getItem(key);
      } catch {
        return null;
      }
    },
    keep(throwdownId: string | null): void {
      try {
        if (throwdownId === null) sessionStorage.removeItem(key);
        else sessionStorage.setItem(key, throwdownId);
      } catch {
        // The race's card leads back as well.
      }
    },
  };
}
