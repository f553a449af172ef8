import type { DesktopEnvName } from "@quillfield/validators/environment";

/** What lets a staging build past the gate in front of the staging service. */
export function accessHeaders(
  envName: DesktopEnvName,
  environment: Record<string, string | undefined>,
): Record<string, string> {
  if (envName !== "staging") return {};
  const { CF_ACCESS_CLIENT_ID: id, CF_ACCESS_CLIENT_SECRET: secret } = environment;
  if (id && secret) return { "CF-Access-Client-Id": id, "CF-Access-Client-Secret": secret };
  console.warn(
    "staging build without CF_ACCESS_CLIENT_ID/CF_ACCESS_CLIENT_SECRET — API calls will be rejected by Cloudflare Access",
  );
  return {};
}
