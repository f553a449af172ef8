import { Icon } from "@quillfield/design-system";
import { type KeyboardLayout, LAYOUT_NAMES } from "@quillfield/engine";

/** The lessons name keys and fingers as they are on QWERTY, whatever the learner types on. */
export function QwertyNote({ layout }: { layout: KeyboardLayout }) {
  if (layout === "qwerty") return null;
  return (
    <p className="flex items-start gap-3 rounded-lg border bg-card px-4 py-3 text-muted-foreground text-sm leading-relaxed">
      <Icon name="keyboard" size="sm" className="mt-1 shrink-0" />
      <span>
        This course teaches QWERTY. With {LAYOUT_NAMES[layout]}, other letters lie under your
        fingers than the lessons say: go by the keyboard on the screen, which shows yours.
      </span>
    </p>
  );
}
