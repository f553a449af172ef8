import { createHmac } from "node:crypto";

const YEAR_S = 365 * 24 * 60 * 60;

/** Marks the browser in which an account was last signed in to, so that its owner is told from strangers. */
export function createKnownBrowsers(secret: string) {
  const markOf = (email: string) => {
    const mark = createHmac("sha256", secret).update(`browser:${email.toLowerCase()}`);
    return `quillfield.browser=${mark.digest("base64url")}`;
  };
  return {
    isKnown: (cookie: string, email: string) => cookie.split("; ").includes(markOf(email)),
    toSetCookie: (email: string) =>
      `${markOf(email)}; Max-Age=${YEAR_S}; HttpOnly; SameSite=Strict`,
  };
}
