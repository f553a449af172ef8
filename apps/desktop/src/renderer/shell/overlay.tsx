import { toast } from "@quillfield/design-system";
import { type ReactNode, Suspense } from "react";
import { ErrorBoundary } from "./error-boundary";

interface OverlayProps {
  name: string;
  /** Changes whenever the overlay is opened. */
  opening: unknown;
  close: () => unknown;
  children: ReactNode;
}

/** Something that opens over the shell. Should it fail, it closes and can be opened again. */
export function Overlay({ name, opening, close, children }: OverlayProps) {
  return (
    <ErrorBoundary
      resetKey={opening}
      onError={() => {
        close();
        toast.error(`${name} ran into a problem and had to close.`);
      }}
    >
      <Suspense fallback={null}>{children}</Suspense>
    </ErrorBoundary>
  );
}
