/*
 * The search field of the help screen, with a button that clears it. The query and the selection
 * belong to the parent, and changes and keys go back to it through callbacks. What is kept here is
 * the input element, for the shortcut and for the focus after clearing.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, Icon, Input, takeFreeFocus } from "@quillfield/design-system";
import { type KeyboardEvent, useCallback, useEffect, useRef } from "react";
import { hitId, RESULTS_ID } from "./hit-id";

interface HelpSearchBoxProps {
  /**
   * As typed, blanks included: "  " shows the clear button, but the field does not yet name a list
   * of results.
   */
  query: string;
  /** The place of the document that Enter opens, if there is one. */
  selectedIndex: number | undefined;
  onQueryChange: (query: string) => void;
  onKeyDown: (event: KeyboardEvent) => void;
  onClear: () => void;
}

export function HelpSearchBox({
  query,
  selectedIndex,
  onQueryChange,
  onKeyDown,
  onClear,
}: HelpSearchBoxProps) {
  const inputRef = useRef<HTMLInputElement | null>(null);
  // Must stay the same function between renders. React calls a changed ref callback again, which
  // would ask for the focus at every key typed.
  const setInput = useCallback((input: HTMLInputElement | null) => {
    inputRef.current = input;
    // Back from a document, whose button has gone.
    takeFreeFocus(input);
  }, []);
  useEffect(() => {
    const onWindowKeyDown = (event: globalThis.KeyboardEvent) => {
      // Lower-cased, because Shift or Caps Lock turns the key into "K".
      if (event.key.toLowerCase() !== "k" || !(event.metaKey || event.ctrlKey)) return;
      // Some browsers use this shortcut for their own search.
      event.preventDefault();
      inputRef.current?.focus();
      // With the old query selected, the next key replaces it.
      inputRef.current?.select();
    };
    window.addEventListener("keydown", onWindowKeyDown);
    return () => window.removeEventListener("keydown", onWindowKeyDown);
  }, []);
  return (
    <>
      <div className="relative min-w-48 max-w-md flex-1">
        <Icon
          name="search"
          size="sm"
          className="absolute start-3 top-1/2 -translate-y-1/2 text-muted-foreground"
        />
        <Input
          ref={setInput}
          role="searchbox"
          size="sm"
          aria-label="Search help"
          aria-controls={query.trim() ? RESULTS_ID : undefined}
          aria-activedescendant={selectedIndex === undefined ? undefined : hitId(selectedIndex)}
          placeholder="Search help…  ⌘K"
          className="ps-9"
          value={query}
          onChange={(event) => onQueryChange(event.target.value)}
          onKeyDown={onKeyDown}
        />
      </div>
      {query !== "" && (
        <Button
          variant="ghost"
          size="sm"
          analyticsId={AnalyticsControl.HelpSearchClear}
          onClick={() => {
            onClear();
            // The button goes, and would take the focus with it.
            inputRef.current?.focus();
          }}
        >
          Clear
        </Button>
      )}
    </>
  );
}
