import { electron } from "@better-auth/electron";
import { type LocalDatabase, schema } from "@quillfield/db";
import { UserName } from "@quillfield/validators/account";
import { betterAuth } from "better-auth";
import { drizzleAdapter } from "better-auth/adapters/drizzle";
import { APIError } from "better-auth/api";
import { organization } from "better-auth/plugins";
import { createPasswordGuard, type PasswordHashes } from "./password-guard";

const COOKIE_PREFIX = "quillfield";

export interface AuthOptions {
  database: LocalDatabase["db"];
  secret: string;
  address: string;
  protocolScheme: string;
  clientId: string;
  now: () => number;
  passwordHashes: PasswordHashes;
  onAccountCreated: (userId: string) => void;
  /** The user's own session has changed, for example its active profile. */
  onSessionChanged: (userId: string) => void;
  onSessionEnded: (sessionId: string) => void;
}

const organizations = organization({ allowUserToCreateOrganization: false });
/** The only one of their calls that the app makes; others tell members one another's email addresses. */
const SWITCH_PROFILE = "/organization/set-active";
/** For signing in through other companies' accounts, which this service doesn't offer. */
const UNUSED = ["/electron/init-oauth-proxy"];

/** Holds at every way in: the sign-in page's, and the endpoints that anybody can call by hand. */
async function checkName({ name }: { name?: unknown }) {
  if (name === undefined) return;
  const checked = UserName.safeParse(name);
  if (checked.success) return { data: { name: checked.data } };
  throw new APIError("BAD_REQUEST", {
    code: "INVALID_NAME",
    message: checked.error.issues[0]?.message,
  });
}

export function createAuth(options: AuthOptions) {
  return betterAuth({
    baseURL: options.address,
    secret: options.secret,
    database: drizzleAdapter(options.database, { provider: "sqlite", schema }),
    // The app's page may reach the service by either name of the loopback address.
    trustedOrigins: [
      options.address,
      options.address.replace("127.0.0.1", "localhost"),
      `${options.protocolScheme}:/`,
    ],
    emailAndPassword: {
      enabled: true,
      password: createPasswordGuard(options.now, options.passwordHashes),
    },
    disabledPaths: Object.values(organizations.endpoints)
      .map(({ path }) => path)
      .filter((path) => path !== SWITCH_PROFILE)
      .concat(UNUSED),
    plugins: [organizations, electron({ clientID: options.clientId, cookiePrefix: COOKIE_PREFIX })],
    advanced: { cookiePrefix: COOKIE_PREFIX },
    // Every caller shares the loopback address, so a limit by address would lock the user out.
    rateLimit: { enabled: false },
    logger: { level: "error" },
    telemetry: { enabled: false },
    databaseHooks: {
      user: {
        create: { before: checkName, after: async ({ id }) => options.onAccountCreated(id) },
        update: { before: checkName },
      },
      session: {
        update: { after: async ({ userId }) => options.onSessionChanged(userId) },
        delete: { after: async ({ id }) => options.onSessionEnded(id) },
      },
    },
  });
}

export type Auth = ReturnType<typeof createAuth>;
