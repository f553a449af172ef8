/*
 * Draws a section's blocks as one column, in the order given. Each block goes through a switch on
 * its type, which either lays it out on the spot or hands it to a component for that type, and
 * figures go through a second switch on their kind. Text with markup goes to Rich, while titles
 * and big values are printed as plain text. The accent travels down from the top and colours what
 * has no colour of its own. A type or kind without a case throws an error that quotes the block.
 */
import { cn, signal, Table, tint } from "@quillfield/design-system";
import { useId } from "react";
import { HandsMap } from "../figures/hands-map";
import { KeyboardMap } from "../figures/keyboard-map";
import { PostureDiagram } from "../figures/posture/posture-diagram";
import { PostureLegend } from "../figures/posture/posture-legend";
import { ReachCycle } from "../figures/reach-cycle";
import { NumberBadge } from "../look/number-badge";
import { Pill } from "../look/pill";
import { readableOn } from "../look/readable-on";
import type { TheoryBlock } from "./book-types";
import { PassageDeck } from "./passage-deck";
import { Rich } from "./rich-text";
import { SessionTimeline } from "./session-timeline";
import { StatGrid } from "./stat-grid";

/**
 * Picks the member of the union by its type. It works for a type that has a member to itself, such
 * as "box"; for "p", which shares its member with "lede" and others, it gives never.
 */
type BlockOf<Type extends TheoryBlock["type"]> = Extract<TheoryBlock, { type: Type }>;

const BOX_STYLE = {
  truth: { color: signal.emerald, label: "The truth" },
  caution: { color: signal.orange, label: "Caution" },
  rule: { color: signal.blueDark, label: "The rule" },
} as const;

/**
 * A grade is any string as far as the type goes, so the lookup can miss, and the caller then falls
 * back to slate.
 */
const EVIDENCE_COLOR = new Map<string, string>([
  ["Well supported", signal.emerald],
  ["Contested", signal.amber],
  ["Marketing claim", signal.red],
  ["Evidence gap", signal.purple],
]);

/**
 * Shared by the box and the big number, so that their panels are tinted alike.
 */
const panelTint = (color: string) => ({ backgroundColor: tint(color, 16) });

interface BlocksProps {
  blocks: readonly TheoryBlock[];
  /** The colour of what has none of its own. */
  accent?: string;
  className?: string;
}

/** The reading matter of a section. */
export function Blocks({ blocks, accent = signal.emerald, className }: BlocksProps) {
  return (
    <div className={cn("flex flex-col gap-6", className)}>
      {blocks.map((block, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a section's blocks never change.
        <Block key={at} block={block} accent={accent} />
      ))}
    </div>
  );
}

function Block({ block, accent }: { block: TheoryBlock; accent: string }) {
  switch (block.type) {
    case "lede":
      return <Rich as="p" html={block.text} className="@3xl:text-xl text-lg leading-relaxed" />;
    case "p":
      return <Rich as="p" html={block.text} className="@3xl:text-lg text-base leading-relaxed" />;
    case "h2":
      return (
        <Rich
          as="h2"
          html={block.text}
          className="text-balance font-display font-extrabold @3xl:text-3xl text-2xl tracking-tight"
        />
      );
    case "h3":
      return <Rich as="h3" html={block.text} className="font-bold @3xl:text-xl text-lg" />;
    // The negative margin takes back half of the column's gap, six steps less three, so that a
    // source line sits close to the block after it.
    case "src":
      return (
        <Rich
          as="p"
          html={block.text}
          className="-mb-3 text-muted-foreground text-sm italic leading-relaxed"
        />
      );
    // A stat without a colour takes the accent. The label is wrapped here, so StatGrid gets it as
    // an element, but the value as a plain string.
    case "statgrid":
      return (
        <StatGrid
          stats={block.stats.map(({ value, label, color = accent }) => ({
            value,
            label: <Rich html={label} />,
            color,
          }))}
        />
      );
    case "box":
      return <Box block={block} />;
    case "bignum":
      return <BigNumber block={block} accent={accent} />;
    case "evidence":
      return (
        <div className="flex @3xl:flex-row flex-col items-start gap-3 rounded-xl bg-muted p-5">
          <Pill color={EVIDENCE_COLOR.get(block.grade) ?? signal.slate} className="mt-0.5">
            {block.grade}
          </Pill>
          <Rich as="p" html={block.text} className="text-muted-foreground leading-relaxed" />
        </div>
      );
    case "table":
      return <BlockTable block={block} />;
    // An item's text is its key, so the items of one list must differ. The badge counts from 1.
    case "numlist":
      return (
        <ol className="flex flex-col gap-4">
          {block.items.map((item, at) => (
            <li key={item} className="flex gap-3">
              <NumberBadge n={at + 1} color={accent} className="mt-0.5" />
              <Rich as="div" html={item} className="@3xl:text-lg text-base leading-relaxed" />
            </li>
          ))}
        </ol>
      );
    case "timeline":
      return <SessionTimeline items={block.items} />;
    case "passages":
      return <PassageDeck items={block.items} accent={accent} eyebrow="Appendix E" />;
    // The label is the caption under each figure and also the title of the drawing, except for the
    // reach cycle, which gets only its steps.
    case "figure":
      return (
        <figure className="flex flex-col gap-3">
          <FigureContent block={block} />
          <figcaption className="text-muted-foreground text-sm">{block.label}</figcaption>
          {block.kind === "posture" && <PostureLegend />}
        </figure>
      );
    default:
      // The helper takes any value, so a new type in TheoryBlock compiles without a case here and
      // fails only when such a block is drawn.
      throw unrenderable("block", block);
  }
}

function FigureContent({ block }: { block: BlockOf<"figure"> }) {
  switch (block.kind) {
    case "posture":
      return <PostureDiagram title={block.label} />;
    case "hands":
      return <HandsMap title={block.label} />;
    case "keyboard":
      return <KeyboardMap title={block.label} />;
    case "reach":
      // Steps are optional in the type because the other kinds have none.
      return <ReachCycle steps={block.steps ?? []} />;
    default:
      throw unrenderable("figure", block);
  }
}

/**
 * The cut at 120 characters keeps a long block from flooding the message, while its type, if
 * written first, still shows.
 */
const unrenderable = (what: string, content: unknown) =>
  new Error(`unrenderable ${what}: ${JSON.stringify(content).slice(0, 120)}`);

function Box({ block }: { block: BlockOf<"box"> }) {
  // The type allows only the three variants, but a block cast from looser data may hold another,
  // which is then drawn as a rule.
  const { color, label } = BOX_STYLE[block.variant] ?? BOX_STYLE.rule;
  return (
    <div className="flex flex-col gap-3 rounded-xl p-6" style={panelTint(color)}>
      <div className="flex @3xl:flex-row flex-col @3xl:items-center gap-3">
        <Pill color={color}>{label}</Pill>
        <p className="text-balance font-extrabold text-xl leading-snug">{block.title}</p>
      </div>
      <Rich as="div" html={block.body} className="leading-relaxed" />
    </div>
  );
}

function BigNumber({ block, accent }: { block: BlockOf<"bignum">; accent: string }) {
  // The block's own colour wins over the accent. The one colour tints the panel, fills the badge
  // and decides the colour of the text on it.
  const { value, label, color = accent } = block;
  return (
    <div
      className="flex @3xl:flex-row flex-col @3xl:items-center gap-5 rounded-xl p-6"
      style={panelTint(color)}
    >
      <span
        className="w-fit shrink-0 whitespace-nowrap rounded-xl px-5 py-3 font-display font-extrabold text-5xl leading-none tracking-tight"
        style={{ backgroundColor: color, color: readableOn(color) }}
      >
        {value}
      </span>
      <Rich as="div" html={label} className="leading-relaxed" />
    </div>
  );
}

/**
 * Head cells are keyed by their text and rows by their joined cells, so neither may repeat within
 * a table.
 */
function BlockTable({ block }: { block: BlockOf<"table"> }) {
  // A section can hold several tables, and each must be named by its own head, so the id has to be
  // unique on the page.
  const headId = useId();
  return (
    // The table scrolls in its frame, so that the page never does.
    <div className="overflow-hidden rounded-xl border">
      <Table aria-labelledby={headId}>
        <thead id={headId} className="bg-muted">
          <tr>
            {block.head.map((cell) => (
              <Rich key={cell} as="th" html={cell} className="px-4 py-3 text-start font-bold" />
            ))}
          </tr>
        </thead>
        <tbody>
          {block.body.map(({ cells }) => (
            <tr key={cells.join()} className="border-t">
              {cells.map((cell, at) => (
                <Rich
                  // biome-ignore lint/suspicious/noArrayIndexKey: a column is known by its place.
                  key={at}
                  as="td"
                  html={cell}
                  className={cn(
                    "min-w-36 px-4 py-3 align-top leading-relaxed",
                    at === 0 ? "font-medium" : "text-muted-foreground",
                  )}
                />
              ))}
            </tr>
          ))}
        </tbody>
      </Table>
    </div>
  );
}
