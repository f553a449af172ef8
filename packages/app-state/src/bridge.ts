import type { Api } from "@quillfield/validators/ipc";
import type { SessionUser } from "./use-session";

/** The page's door to the main process. Read at each call, so that tests can put one in place. */
export const getApi = (): Api => window.api;

/** The debug calls, which local and staging builds alone have. */
export const debugTools = (): Api["debug"] => window.api?.debug;

export interface SignInErrorContext {
  statusText?: unknown;
  error?: unknown;
  message?: unknown;
}

/** What the sign-in client puts on the window, beside `api`. */
interface SignInBridge {
  getUser(): Promise<SessionUser | null | undefined>;
  requestAuth(): Promise<void>;
  authenticate(data: { token: string }): Promise<void>;
  onAuthenticated(listener: (user: SessionUser) => void): () => void;
  onUserUpdated(listener: (user: SessionUser | null | undefined) => void): () => void;
  onAuthError(listener: (context: SignInErrorContext) => void): () => void;
}

export const getSignInBridge = () => window as unknown as SignInBridge;
