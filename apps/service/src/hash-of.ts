/*
 * Gives the SHA-256 of text or bytes as 64 hex digits.
 */
import { createHash } from "node:crypto";

export const hashOf = (content: string | Buffer) =>
  createHash("sha256").update(content).digest("hex");
