/*
 * Shows the environment's name in capitals, and renders nothing while that name is null.
 */
import { useEnvironmentName } from "../use-environment-name";

export function EnvBadge() {
  const name = useEnvironmentName();
  if (name === null) return null;
  return (
    <p className="text-muted-foreground text-xs">
      Environment: <span className="font-medium">{name.toUpperCase()}</span>
    </p>
  );
}
