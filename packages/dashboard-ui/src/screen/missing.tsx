import { useDashboard } from "../data/use-dashboard";

/** What is said of something that hasn't come yet, or couldn't be read. */
export function useMissingText(what: string): string {
  const everLoaded = useDashboard((state) => state.everLoaded);
  return everLoaded ? `Couldn’t load your ${what}.` : `Loading your ${what}…`;
}

export const Missing = ({ what }: { what: string }) => (
  <p className="text-muted-foreground text-sm">{useMissingText(what)}</p>
);
