// @vitest-environment jsdom
import { cleanup, render } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { Rich } from "./rich-text";

afterEach(cleanup);

/** What is shown, node by node: text as it is, elements as "tag:text". */
function shown(html: string): string[] {
  const { container } = render(<Rich html={html} />);
  return [...(container.firstElementChild?.childNodes ?? [])].map((node) =>
    node instanceof Element
      ? `${node.tagName.toLowerCase()}:${node.textContent}`
      : (node.textContent ?? ""),
  );
}

test.each([
  ["nothing", "", []],
  ["plain text", "Plain", ["Plain"]],
  [
    "only the innermost mark",
    "<b>one<i>two</i>three</b>",
    ["strong:one", "em:two", "strong:three"],
  ],
  [
    "a mark through a span without one",
    '<span class="k">A<span>B</span>C</span>',
    ["kbd:A", "kbd:B", "kbd:C"],
  ],
  [
    "a swatch, a line break and a colour code",
    '<span class="swatch" style="background:#006ECF"></span><b>Left</b><BR/><span class="hex">#006ECF</span>',
    ["span:", "strong:Left", "br:", "span:#006ECF"],
  ],
  [
    "a swatch of another form as text",
    '<b><span class="swatch" style="background: #006ECF"></span></b>!',
    ['strong:<span class="swatch" style="background: #006ECF">', "!"],
  ],
  [
    "tags it doesn't know as text",
    "<a href=\"x\">link</a><span class='k'>F</span><img src=x onerror=alert(1)>",
    ["<a href=\"x\">link</a><span class='k'>F", "<img src=x onerror=alert(1)>"],
  ],
  ["stray and missing closing tags", "</b>one</br><em>two", ["one", "em:two"]],
  [
    "a closing tag for the innermost of its own name",
    "<strong>a<b>b</strong>c</b>d",
    ["strong:a", "strong:b", "strong:c", "d"],
  ],
  [
    "character references, each once",
    "&lt;b&gt;&amp;lt;&nbsp;&quot;&lt;/b&gt;",
    ['<b>&lt;\u00A0"</b>'],
  ],
])("shows %s", (_, html, nodes) => {
  expect(shown(html)).toEqual(nodes);
});
