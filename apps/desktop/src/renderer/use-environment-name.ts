import { getApi, useLoaded } from "@quillfield/app-state";

async function readLabel(): Promise<string | null> {
  const { envName } = await getApi().config.get();
  return envName === "production" ? null : envName;
}

/** The build's environment, to label it with; null in production and until it is known. */
export function useEnvironmentName(): string | null {
  const label = useLoaded(readLabel, null);
  return label.status === "ready" ? label.value : null;
}
