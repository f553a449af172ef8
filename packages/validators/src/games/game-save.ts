/*
 * Caps a game's save data by its size in UTF-8 and describes the save's request and response.
 */
import { z } from "zod";

export const GAME_SAVE_MAX_BYTES = 64 * 1024;

const encoder = new TextEncoder();

/** Bytes as UTF-8. A lone surrogate counts 3, the replacement character written in its place. */
export const utf8ByteLength = (text: string): number => encoder.encode(text).length;

/**
 * The cap is inclusive: 32,768 letters of two bytes each make exactly 65,536 and still pass.
 */
export const gameSaveWithinCap = (data: string): boolean =>
  utf8ByteLength(data) <= GAME_SAVE_MAX_BYTES;

export const GameSaveBody = z.object({
  data: z.string().refine(gameSaveWithinCap, `save data exceeds ${GAME_SAVE_MAX_BYTES} bytes`),
});
export type GameSaveBody = z.infer<typeof GameSaveBody>;

/**
 * Both fields must be present, and null stands for a missing value.
 */
export const GameSaveDataResponse = z.object({
  data: z.string().nullable(),
  updatedAt: z.int().min(0).nullable(),
});
export type GameSaveDataResponse = z.infer<typeof GameSaveDataResponse>;
