/*
 * Builds the pages that the browser shows while the app waits for a sign-in. Each page function
 * fills layout with its content and returns a function that still needs the nonce, which goes onto
 * the style and script elements. Values pass through html and are escaped there; only the styles
 * and the page script go in raw. The forms post back to the address they are given, and the name
 * and value of the pressed button tell which step was chosen.
 */
import { html, type Markup, trusted } from "./html";
import { styles } from "./styles";

export type FieldName = "name" | "email" | "password";

/**
 * A field without an entry in errors is shown as valid, so an empty object is the state of a fresh
 * form.
 */
export interface FormState {
  values: Partial<Record<FieldName, string>>;
  errors: Partial<Record<FieldName, string>>;
}

/** A finished page; `nonce` is what its policy has to allow. */
export type Page = (nonce: string) => Markup;

const brand = html`<p class="brand">
  <svg viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round" aria-hidden="true">
    <path d="M4 20C6 11 11 5 20 4c0 8-5 13-13 13"/><path d="M4 20c2-5 5-8 9-10"/>
  </svg>
  Quillfield
</p>`;

/**
 * Optional parts rely on html turning undefined and false into nothing. With opens set, a refresh
 * after 0 seconds follows the link, which works without scripts too. The script goes in raw, so it
 * must be fixed text.
 */
export const layout =
  (title: string, content: Markup, options: { opens?: string; script?: string } = {}): Page =>
  (nonce) =>
    html`<!doctype html>
<html lang="en">
<head>
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <title>${title} · Quillfield</title>
  <link rel="icon" href="data:,">
  ${options.opens && html`<meta http-equiv="refresh" content="0;url=${options.opens}">`}
  <style nonce="${nonce}">${trusted(styles)}</style>
</head>
<body>
  <main>${brand}<div class="card">${content}</div></main>
  ${options.script && html`<script nonce="${nonce}">${trusted(options.script)}</script>`}
</body>
</html>`;

interface Field {
  name: FieldName;
  label: string;
  type: string;
  autocomplete: string;
  hint?: string;
  /**
   * Left out of the input when it is undefined.
   */
  minLength?: number;
}

function field(
  { name, label, type, autocomplete, hint, minLength }: Field,
  state: FormState,
  focused: boolean,
) {
  const error = state.errors[name];
  // Names only the notes that are rendered below: a password with a hint and an error gives
  // "password-hint password-error", and a field with neither gets no attribute.
  const notes = [hint && `${name}-hint`, error && `${name}-error`].filter(Boolean).join(" ");
  // A password is never written back into the page, so it has to be typed again after an error.
  // The other fields keep what was entered.
  return html`<div class="field">
    <label for="${name}">${label}</label>
    <input id="${name}" name="${name}" type="${type}" autocomplete="${autocomplete}" required
      value="${type === "password" ? "" : state.values[name]}"
      ${minLength && html`minlength="${minLength}"`}
      ${notes && html`aria-describedby="${notes}"`}
      ${error && html`aria-invalid="true"`}
      ${focused && html`autofocus`}>
    ${hint && html`<span class="hint" id="${name}-hint">${hint}</span>`}
    ${error && html`<span class="wrong" id="${name}-error" role="alert">${error}</span>`}
  </div>`;
}

function fields(list: Field[], state: FormState) {
  // Focus goes to the first field with an error, or to the first field when there is none. With a
  // good email and a wrong password, the password gets it. The comparison is by identity, so
  // exactly one entry of the list matches.
  const focused = list.find(({ name }) => state.errors[name]) ?? list[0];
  return list.map((entry) => field(entry, state, entry === focused));
}

const email: Field = { name: "email", label: "Email", type: "email", autocomplete: "email" };

/** `self` is the page's own address with the app's request in it. */
export function signInPage(self: string, state: FormState): Page {
  // Differs from the field on the other form in autocomplete, which tells a password manager to
  // offer the saved password and not a new one.
  const password: Field = {
    name: "password",
    label: "Password",
    type: "password",
    autocomplete: "current-password",
  };
  // The link for a new account adds its parameter with an ampersand, so self must already contain
  // a query. The ampersands within self are escaped by html, while this one is written escaped in
  // the template.
  return layout(
    "Sign in",
    html`<h1>Sign in</h1>
    <p class="quiet">The app on this computer is waiting for you.</p>
    <form method="post" action="${self}">
      ${fields([email, password], state)}
      <button name="step" value="sign-in">Sign in</button>
    </form>
    <p class="other quiet">New here? <a href="${self}&amp;new=1">Create an account</a></p>`,
  );
}

export function createAccountPage(self: string, state: FormState): Page {
  const name: Field = {
    name: "name",
    label: "Name",
    type: "text",
    autocomplete: "name",
    hint: "Shown to others in races and on leaderboards.",
  };
  // The browser checks minLength before it sends the form. The hint states the same number in
  // words, so the two must change together.
  const password: Field = {
    name: "password",
    label: "Password",
    type: "password",
    autocomplete: "new-password",
    hint: "At least 8 characters.",
    minLength: 8,
  };
  // The form posts to self without the parameter for a new account, so the value of the button is
  // what marks this step.
  return layout(
    "Create an account",
    html`<h1>Create an account</h1>
    <p class="quiet">Your runs, progress and settings stay with it.</p>
    <form method="post" action="${self}">
      ${fields([name, email, password], state)}
      <button name="step" value="create">Create account</button>
    </form>
    <p class="other quiet">Already have one? <a href="${self}">Sign in</a></p>`,
  );
}

/**
 * Two buttons share one form and one name, and only the pressed one is sent, so the answer is
 * either continue or switch.
 */
export function continuePage(self: string, user: { name: string; email: string }): Page {
  return layout(
    "Continue",
    html`<h1>Sign in to the app?</h1>
    <p class="quiet">Quillfield on this computer wants to use this account.</p>
    <form method="post" action="${self}">
      <p class="account"><strong>${user.name}</strong><span class="quiet">${user.email}</span></p>
      <button name="step" value="continue" autofocus>Continue</button>
      <button name="step" value="switch" class="plain">Use another account</button>
    </form>`,
  );
}

/**
 * The copy button starts hidden and is shown from here, so without scripts there is no dead button
 * and the text can still be copied by hand. The code is read from the text area and not built into
 * the script, which stays constant. Selecting comes first, so the text is already marked if
 * writing to the clipboard fails.
 */
const copyScript = `
const code = document.getElementById("code");
const copy = document.getElementById("copy");
copy.hidden = false;
copy.addEventListener("click", async () => {
  code.select();
  await navigator.clipboard.writeText(code.value);
  copy.textContent = "Copied";
});
`;

/**
 * The link is used twice: for the refresh that opens the app by itself, and for the button in case
 * that doesn't happen. The code in the text area is the third way.
 */
export function handOverPage(link: string, code: string): Page {
  return layout(
    "Signed in",
    html`<h1>You’re signed in</h1>
    <p class="quiet">The app opens by itself, and you can close this page.</p>
    <a class="button" href="${link}">Open Quillfield</a>
    <div class="code">
      <label for="code">Nothing happened? Paste this in the app:</label>
      <textarea id="code" rows="3" readonly spellcheck="false">${code}</textarea>
      <button type="button" class="plain" id="copy" hidden aria-live="polite">Copy code</button>
      <p class="hint">It works once, within five minutes.</p>
    </div>`,
    { opens: link, script: copyScript },
  );
}

/**
 * Has no form, and takes no address, because there is no request from the app to carry on with.
 */
export function startInAppPage(): Page {
  return layout(
    "Start in the app",
    html`<h1>Start in the app</h1>
    <p class="quiet">Open Quillfield and choose “Sign in with browser”. It brings you back here.</p>`,
  );
}
