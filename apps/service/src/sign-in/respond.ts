import { randomBytes } from "node:crypto";
import type { Page } from "./pages";

/** Answers a page, which may run and load nothing but what it was written with. */
export function respond(page: Page, status = 200, setCookies: string[] = []) {
  const nonce = randomBytes(16).toString("base64");
  const headers = new Headers({
    "content-type": "text/html; charset=utf-8",
    "cache-control": "no-store",
    "content-security-policy": [
      "default-src 'none'",
      `style-src 'nonce-${nonce}'`,
      `script-src 'nonce-${nonce}'`,
      "img-src data:",
      "form-action 'self'",
      "frame-ancestors 'none'",
      "base-uri 'none'",
    ].join("; "),
    // Not "no-referrer": the browser would then hide the origin that a form's request is judged by.
    "referrer-policy": "same-origin",
    "x-content-type-options": "nosniff",
  });
  for (const cookie of setCookies) headers.append("set-cookie", cookie);
  return new Response(page(nonce).text, { status, headers });
}
