/*
 * Shows a web address as text beside a button that copies it.
 */
import { Button, Icon } from "@quillfield/design-system";
import { useCopied } from "../lists/use-copied";

interface CopyableLinkProps {
  url: string;
  onCopy: (url: string) => Promise<boolean>;
}

/** An address on the web. The app opens none from its help. */
export function CopyableLink({ url, onCopy }: CopyableLinkProps) {
  const { outcome, copy } = useCopied(() => onCopy(url));
  // Any outcome but "copied" keeps the copy icon and the label with the address, so the button
  // still offers to copy.
  const isCopied = outcome === "copied";
  return (
    <span className="inline-flex max-w-full items-center gap-1 align-bottom">
      <span className="truncate font-mono text-sm">{url}</span>
      <Button
        variant="ghost"
        size="icon-xs"
        aria-label={isCopied ? "Copied" : `Copy ${url}`}
        onClick={() => void copy()}
      >
        <Icon name={isCopied ? "check" : "copy"} size="xs" />
      </Button>
    </span>
  );
}
