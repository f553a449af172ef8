import { Children, isValidElement, type ReactNode } from "react";

/**
 * Finds what each `SelectItem` shows. The trigger needs it before the list has ever been open, and
 * the items are drawn only then.
 */
export function readSelectItems(children: ReactNode): { value: string; label: ReactNode }[] {
  return Children.toArray(children).flatMap((child) => {
    if (!isValidElement<{ value?: unknown; children?: ReactNode }>(child)) return [];
    const { value, children: content } = child.props;
    return typeof value === "string" ? [{ value, label: content }] : readSelectItems(content);
  });
}
