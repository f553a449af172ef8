/*
 * Flattens a React node to text by walking arrays and element children; null, booleans and other
 * nodes give "".
 */
import { isValidElement, type ReactNode } from "react";

/** The plain text of what is drawn. */
export function textOf(content: ReactNode): string {
  if (typeof content === "string" || typeof content === "number") return String(content);
  if (Array.isArray(content)) return content.map(textOf).join("");
  return isValidElement<{ children?: ReactNode }>(content) ? textOf(content.props.children) : "";
}
