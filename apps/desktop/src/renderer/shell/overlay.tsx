import { toast } from "@quillfield/design-system";
import { type ReactNode, Suspense } from "react";
import { ErrorBoundary } from "./error-boundary";

interface OverlayProps {
  name: string;
  open: boolean;
  close: () => void;
  children: ReactNode;
}

/** Something that opens over the shell. Should it fail, it closes and can be opened again. */
export function Overlay({ name, open, close, children }: OverlayProps) {
  return (
    <ErrorBoundary
      resetKey={open}
      onError={() => {
        close();
        toast.error(`${name} ran into a problem and had to close.`);
      }}
    >
      <Suspense fallback={null}>{children}</Suspense>
    </ErrorBoundary>
  );
}
