import { z } from "zod";
import type { KeyboardLayout } from "./layout-rows";

export const INPUT_POLICIES = ["standard", "advance", "typewriter"] as const;

export const InputPolicyNameSchema = z.enum(INPUT_POLICIES);

/**
 * What a wrong letter does: "standard" waits on it, "advance" marks it and moves on, "typewriter"
 * moves on even past spaces and has no Backspace.
 */
export type InputPolicyName = (typeof INPUT_POLICIES)[number];

export const SESSION_MODES = [
  "timed",
  "word_count",
  "paragraph",
  "custom",
  "quote",
  "code",
  "game",
  "challenge",
  "drill",
  "assessment",
] as const;

export const SessionModeSchema = z.enum(SESSION_MODES);

export type SessionMode = (typeof SESSION_MODES)[number];

export interface SessionConfig {
  /** Non-empty, without surrogate code units, so that each index is one character. */
  sourceText: string;
  inputPolicy: InputPolicyName;
  mode: SessionMode;
  language: string;
  keyboardLayout?: KeyboardLayout;
  /** Spaces that one Tab types in "code" mode. */
  tabWidth?: number;
}
