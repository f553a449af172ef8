/**
 * Styles the sign-in pages from a single string. Colours are custom properties made with
 * light-dark(), which follows the reader's setting because :root declares both schemes; a new
 * colour needs a value for each. The policy set in respond.ts admits styles by nonce and no fonts
 * at all, so style attributes would do nothing and the fonts named are the system's own. A field
 * turns to its error look through aria-invalid, and the button class gives a link the look of a
 * button. Buttons get a visible border under forced colours, where their background is replaced.
 */
export const styles = `
:root {
  color-scheme: light dark;
  --page: light-dark(#f6f4ef, #16171a);
  --card: light-dark(#fffefb, #1f2125);
  --ink: light-dark(#24262b, #eceae4);
  --quiet: light-dark(#5f6269, #a5a7ad);
  --line: light-dark(#d9d5ca, #3a3d44);
  --edge: light-dark(#8c877a, #7b7f88);
  --field: light-dark(#ffffff, #17181b);
  --accent: light-dark(#8a5a00, #e9b949);
  --on-accent: light-dark(#ffffff, #231a05);
  --wrong: light-dark(#a8261c, #ff9a8f);
  --wrong-field: light-dark(#fdf1ef, #2d1d1c);
}
* { box-sizing: border-box; }
body {
  margin: 0;
  min-height: 100vh;
  display: grid;
  place-items: center;
  padding: 2rem 1.25rem;
  background: var(--page);
  color: var(--ink);
  font: 1rem/1.55 system-ui, -apple-system, "Segoe UI", sans-serif;
}
main { width: min(100%, 27rem); }
.brand { display: flex; align-items: center; gap: 0.6rem; margin: 0 0 1.75rem; font-weight: 600; }
.brand svg { width: 1.75rem; height: 1.75rem; color: var(--accent); }
.card {
  padding: 2.25rem;
  background: var(--card);
  border: 1px solid var(--line);
  border-radius: 1rem;
}
h1 { margin: 0 0 0.4rem; font-size: 1.5rem; line-height: 1.25; letter-spacing: -0.01em; text-wrap: balance; }
p { margin: 0; text-wrap: pretty; }
.quiet { color: var(--quiet); }
form { display: grid; gap: 1.15rem; margin-top: 1.75rem; }
.field { display: grid; gap: 0.35rem; }
label { font-size: 0.9rem; font-weight: 550; }
input, textarea {
  width: 100%;
  padding: 0.7rem 0.8rem;
  color: inherit;
  background: var(--field);
  border: 1px solid var(--edge);
  border-radius: 0.6rem;
  font: inherit;
}
input[aria-invalid="true"] { border-color: var(--wrong); background: var(--wrong-field); }
.hint { font-size: 0.85rem; color: var(--quiet); }
.wrong { font-size: 0.9rem; color: var(--wrong); }
button, .button {
  display: block;
  width: 100%;
  padding: 0.75rem 1rem;
  border: 1px solid transparent;
  border-radius: 0.6rem;
  background: var(--accent);
  color: var(--on-accent);
  font: inherit;
  font-weight: 600;
  text-align: center;
  text-decoration: none;
  cursor: pointer;
}
button:hover, .button:hover { filter: brightness(1.08); }
button.plain { background: transparent; color: var(--ink); border-color: var(--edge); }
a { color: var(--accent); text-underline-offset: 0.2em; }
:focus-visible { outline: 3px solid var(--accent); outline-offset: 2px; }
.other { margin-top: 1.5rem; text-align: center; }
.account { padding: 0.9rem 1rem; border: 1px solid var(--line); border-radius: 0.6rem; overflow-wrap: anywhere; }
.account strong { display: block; }
.code { margin-top: 1.75rem; padding-top: 1.5rem; border-top: 1px solid var(--line); display: grid; gap: 0.6rem; }
textarea { font: 0.85rem/1.5 ui-monospace, "SF Mono", Consolas, monospace; resize: none; word-break: break-all; }
.button { margin-top: 1.5rem; }
@media (max-width: 30rem) { .card { padding: 1.5rem; } }
@media (forced-colors: active) { button, .button { border-color: ButtonText; } }
`;
