import { createAccounts } from "./accounts/accounts";
import type { Feature, FeatureContext } from "./feature";

/** Every feature of the service, in the order in which their sample data is put in place. */
export function createFeatures(context: FeatureContext): Feature[] {
  return [createAccounts(context)];
}
