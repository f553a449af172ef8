/*
 * Offers the whole text of a section under its slide, folded away until the reader opens it, with
 * the section looked up by its chapter and its id.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, cn, Icon, Reveal } from "@quillfield/design-system";
import { useState } from "react";
import { Blocks } from "../theory/blocks";
import { theorySections } from "../theory/theory-registry";

interface FullPassageProps {
  chapterId: string;
  sectionId: string;
}

/** The section as the book has it, folded away under its slide. */
export function FullPassage({ chapterId, sectionId }: FullPassageProps) {
  // Local to this mount. The chapter runner keys each theory step by its index, so the passage is
  // folded again on the next step.
  const [open, setOpen] = useState(false);
  const section = theorySections(chapterId).find(({ id }) => id === sectionId);
  // An id that the chapter does not have draws nothing, not even the button.
  if (!section) return null;
  return (
    <div className="flex flex-col gap-4 border-t pt-4">
      <Button
        size="sm"
        variant="ghost"
        className="-ms-3.5 w-fit text-muted-foreground"
        aria-expanded={open}
        analyticsId={AnalyticsControl.AcademyReadFullPassage}
        onClick={() => setOpen(!open)}
      >
        <Icon
          name="expand"
          size="sm"
          className={cn("transition-transform duration-base", open && "rotate-180")}
        />
        {open ? "Hide the full passage" : "Read the full passage"}
      </Button>
      <Reveal show={open}>
        <Blocks blocks={section.blocks} className="max-w-[68ch] pb-2" />
      </Reveal>
    </div>
  );
}
