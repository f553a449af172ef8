/*
 * Checks the encryption with keys handed in by each test: the round trip, the refusal of altered
 * bytes or a wrong key, and the error when there is no key.
 */
import { randomBytes } from "node:crypto";
import { describe, expect, test } from "vitest";
import { createSafeStorage } from "./safe-storage";

describe("createSafeStorage", () => {
  const key = randomBytes(32);
  const storage = createSafeStorage(() => key);

  test("gives back what it encrypted, and never the same bytes twice", () => {
    const encrypted = storage.encryptString("sésame");
    // The ASCII part of the word would look the same in Latin-1, so unencrypted text would be
    // found.
    expect(encrypted.toString("latin1")).not.toContain("same");
    expect(encrypted).not.toEqual(storage.encryptString("sésame"));
    expect(storage.decryptString(encrypted)).toBe("sésame");
  });

  test("refuses what was changed, and what another key encrypted", () => {
    const encrypted = storage.encryptString("sésame");
    expect(() => createSafeStorage(() => randomBytes(32)).decryptString(encrypted)).toThrow();
    // Flips one bit of the encrypted text, which comes after the nonce and the tag, so
    // authentication has to fail.
    encrypted[encrypted.length - 1] = (encrypted.at(-1) ?? 0) ^ 1;
    expect(() => storage.decryptString(encrypted)).toThrow();
  });

  test("says when the system offers no key", () => {
    const without = createSafeStorage(() => null);
    expect(without.isEncryptionAvailable()).toBe(false);
    expect(() => without.encryptString("a")).toThrow("no encryption");
  });
});
