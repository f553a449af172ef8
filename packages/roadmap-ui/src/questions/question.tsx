/*
 * Shows one numbered question as a row of radio cards, with a column for each option. The parent
 * holds the answer: a card is checked when its option equals the value passed in, and a pick goes
 * back through onChange.
 */
import { RadioCard, RadioCardGroup } from "@quillfield/design-system";
import { useId } from "react";
import { takeFocus } from "../assessment/take-focus";
import type { Options } from "./answers";

interface QuestionProps<Value> {
  /** From 1. */
  index: number;
  label: string;
  /** Of the radio group: the answer's field. */
  name: string;
  options: Options<Value>;
  /**
   * Undefined leaves all the cards unchecked.
   */
  value: Value | undefined;
  onChange: (value: Value) => void;
}

export function Question<Value extends string | number>({
  index,
  label,
  name,
  options,
  value,
  onChange,
}: QuestionProps<Value>) {
  // Ties the group to its own heading, however many questions are on the page.
  const labelId = useId();
  // onChange gets the option itself, not the input's text, so 10 minutes stays a number. Only the
  // first card of question 1 gets takeFocus, so the questions don't compete for it.
  return (
    <div className="flex flex-col gap-3">
      <h3 id={labelId} className="flex items-baseline gap-3 font-semibold">
        <span className="font-typing text-muted-foreground text-sm">
          {String(index).padStart(2, "0")}
        </span>
        {label}
      </h3>
      <RadioCardGroup columns={options.length} aria-labelledby={labelId}>
        {options.map(([option, text], place) => (
          <RadioCard
            key={option}
            ref={index === 1 && place === 0 ? takeFocus : undefined}
            name={name}
            label={text}
            value={option}
            checked={option === value}
            onChange={() => onChange(option)}
            className="justify-center text-center [&>input]:sr-only"
          />
        ))}
      </RadioCardGroup>
    </div>
  );
}
