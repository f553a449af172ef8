/*
 * Serves one address where a user signs in, creates an account or goes on with the session the
 * browser has, and then hands a code to the app. The app's request travels in the query string and
 * is read anew by show and submit, so nothing about it is kept between calls. The step field of a
 * posted form picks the path through submit. Success ends in handOver, which has a code made for
 * the session and shows it both as a link and as text to paste.
 */
import { UserName } from "@quillfield/validators/account";
import { z } from "zod";
import type { Auth } from "../accounts/auth";
import { fromKnownBrowser } from "../accounts/password-guard";
import type { Feature } from "../feature";
import { type Call, openRoute } from "../http/route";
import { ServiceError } from "../http/service-error";
import { type BrowserSession, createAccountsClient } from "./accounts-client";
import { HandOverRequest, toCallbackLink, toPastedCode } from "./hand-over";
import { createKnownBrowsers } from "./known-browsers";
import {
  continuePage,
  createAccountPage,
  type FieldName,
  type FormState,
  handOverPage,
  signInPage,
  startInAppPage,
} from "./pages";
import { respond } from "./respond";

const PATH = "/desktop/authorize";

/**
 * Asks just for some password, not for a long one: the length rule is for new accounts, and
 * whether this one fits is for the accounts to say.
 */
const Credentials = z.object({
  email: z.email("Enter an email address, like name@example.com."),
  password: z.string().min(1, "Enter your password."),
});

const NewAccount = z.object({
  name: UserName,
  email: Credentials.shape.email,
  password: z.string().min(8, "Use at least 8 characters.").max(128, "Use at most 128 characters."),
});

/**
 * Keyed by the code that a refused sign-in or sign-up answers with. The values have the shape of
 * validation errors, so the page shows both kinds beside a field in the same way.
 */
const REFUSALS: Record<string, Partial<Record<FieldName, string>>> = {
  INVALID_EMAIL_OR_PASSWORD: { password: "The email or the password isn’t right." },
  TOO_MANY_ATTEMPTS: { password: "Too many wrong passwords. Wait a minute and try again." },
  USER_ALREADY_EXISTS_USE_ANOTHER_EMAIL: {
    email: "There is an account with this email already. Sign in instead.",
  },
};

/**
 * For codes that have no entry above. It hangs on the email field because errors are kept by
 * field.
 */
const FAILED = { email: "That didn’t work. Please try again." };

interface SignInOptions {
  auth: Auth;
  secret: string;
  address: string;
  protocolScheme: string;
  clientId: string;
}

/** The page on which a user signs in for the app that opened the browser. */
export function createSignIn(options: SignInOptions): Feature {
  const { auth, secret, address, protocolScheme, clientId } = options;
  const accounts = createAccountsClient(auth, address);
  const browsers = createKnownBrowsers(secret);

  // Gives null for a malformed request and for another client alike, and both handlers then answer
  // 400. Of a parameter that is given twice, the last one counts.
  const readRequest = (url: URL) => {
    const asked = HandOverRequest.safeParse(Object.fromEntries(url.searchParams));
    return asked.success && asked.data.client_id === clientId ? asked.data : null;
  };

  // Built from the parsed request, not from the raw query, so what the schema drops isn't carried
  // on to the next form.
  const selfOf = (asked: HandOverRequest) => `${PATH}?${new URLSearchParams(asked)}`;

  // Without an identifier there is nothing to hand over, and the user gets an empty sign-in form
  // with status 401. The session's new cookies go out with the page that shows the code.
  async function handOver(asked: HandOverRequest, session: BrowserSession) {
    const identifier = await accounts.createCode(session.cookie, asked);
    if (!identifier) return respond(signInPage(selfOf(asked), { values: {}, errors: {} }), 401);
    const code = toPastedCode(identifier, asked.state);
    const link = toCallbackLink(protocolScheme, code);
    return respond(handOverPage(link, code), 200, session.setCookies);
  }

  async function show({ url, request }: Call) {
    const asked = readRequest(url);
    if (!asked) return respond(startInAppPage(), 400);
    const empty = { values: {}, errors: {} };
    // Comes before the look at the session, so a user who is signed in can still reach the form
    // for a new account.
    if (url.searchParams.has("new")) return respond(createAccountPage(selfOf(asked), empty));
    const user = await accounts.currentUser(request.headers.get("cookie") ?? "");
    return respond(user ? continuePage(selfOf(asked), user) : signInPage(selfOf(asked), empty));
  }

  async function submit({ url, request, body }: Call) {
    const asked = readRequest(url);
    if (!asked) return respond(startInAppPage(), 400);
    // A browser always names the page that a form was sent from.
    if (request.headers.get("origin") !== `http://${request.headers.get("host")}`) {
      throw new ServiceError(403, "forbidden_origin");
    }
    const cookie = request.headers.get("cookie") ?? "";
    const values = Object.fromEntries(new URLSearchParams(body.toString("utf8")));
    const self = selfOf(asked);

    // The browser holds this session already, so there are no cookies to set.
    if (values.step === "continue") return handOver(asked, { cookie, setCookies: [] });
    if (values.step === "switch") {
      const setCookies = await accounts.signOut(cookie);
      return respond(signInPage(self, { values: {}, errors: {} }), 200, setCookies);
    }

    // Any other step, even a missing one, counts as signing in.
    const creates = values.step === "create";
    const again = (errors: FormState["errors"]) =>
      respond((creates ? createAccountPage : signInPage)(self, { values, errors }), 422);
    const input = (creates ? NewAccount : Credentials).safeParse(values);
    if (!input.success) {
      // Zod gives a list of messages for each field, and the page takes one: { password: ["Use at
      // least 8 characters."] } becomes { password: "Use at least 8 characters." }.
      const found = z.flattenError(input.error).fieldErrors as Record<string, string[]>;
      return again(
        Object.fromEntries(Object.entries(found).map(([name, [first]]) => [name, first])),
      );
    }
    const { email, password } = input.data;
    // The name tells the two kinds of input apart. Zod objects drop keys they don't declare, so a
    // sign-in form that also sends a name still goes to signIn.
    const session =
      "name" in input.data
        ? await accounts.createAccount(input.data.name as string, email, password)
        : await fromKnownBrowser.run(browsers.isKnown(cookie, email), () =>
            accounts.signIn(email, password),
          );
    if ("code" in session) return again(REFUSALS[session.code] ?? FAILED);
    // Must come before handOver, which sends the list. It marks this browser as known for the
    // email, so that others' wrong guesses don't lock it out later.
    session.setCookies.push(browsers.toSetCookie(email));
    return handOver(asked, session);
  }

  return { routes: [openRoute("GET", PATH, show), openRoute("POST", PATH, submit)] };
}
