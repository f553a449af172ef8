import { getApi } from "./bridge";
import { useAccount } from "./use-account";

/** The web app's public name, for what leaves the app: reports and pictures. */
export const WEB_ADDRESS = "quillfield.app";

const PROFILE_PARAMETER = "qf_profile";

let webBaseUrl: string | null = null;
let request: Promise<string | null> | null = null;

/** The web app's address; null when it can't be read, and the next call asks again. */
export function primeWebBaseUrl(): Promise<string | null> {
  if (webBaseUrl !== null) return Promise.resolve(webBaseUrl);
  request ??= readWebBaseUrl().finally(() => {
    request = null;
  });
  return request;
}

async function readWebBaseUrl(): Promise<string | null> {
  try {
    webBaseUrl = (await getApi().config.get()).webBaseUrl;
    return webBaseUrl;
  } catch {
    return null;
  }
}

/** The profile that a page of the web app should open in. */
export function webProfileHint(): string | null {
  const { me } = useAccount.getState();
  return me && (me.activeOrganizationId ?? "personal");
}

/** Resolves a path of the web app. Other sites never learn the profile. */
export function buildWebUrl(base: string, path: string): string {
  const url = new URL(path, base);
  const hint = webProfileHint();
  if (hint !== null && url.origin === new URL(base).origin) {
    url.searchParams.set(PROFILE_PARAMETER, hint);
  }
  return url.href;
}

/** Opens a page of the web app in the system's browser. */
export function openWebPath(path: string): void {
  // The window's guard hands the address to the browser and opens nothing itself.
  const open = (base: string) => window.open(buildWebUrl(base, path), "_blank", "noopener");
  if (webBaseUrl !== null) open(webBaseUrl);
  else void primeWebBaseUrl().then((base) => base !== null && open(base));
}
