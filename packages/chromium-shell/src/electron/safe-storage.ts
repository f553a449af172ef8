import { createCipheriv, createDecipheriv, randomBytes } from "node:crypto";
import { createRequire } from "node:module";
import type Electron from "electron";
import { appPackage } from "./runtime";

const CIPHER = "aes-256-gcm";
const NONCE_BYTES = 12;
const TAG_BYTES = 16;

let key: Buffer | null | undefined;

/** The app's key in the system's own key store; null where there is none or the user refuses. */
function storedKey(): Buffer | null {
  if (key !== undefined) return key;
  try {
    // Loaded on first use, and outside the bundle: it brings a library for each system.
    const { Entry } = createRequire(import.meta.url)(
      "@napi-rs/keyring",
    ) as typeof import("@napi-rs/keyring");
    // The kernel's key ring, its other choice on Linux, forgets: what it encrypted would be lost.
    const entry = new Entry(appPackage.name, "storage key", { linux: { store: "secret-service" } });
    let text = entry.getPassword();
    if (!text) {
      text = randomBytes(32).toString("base64");
      entry.setPassword(text);
    }
    key = Buffer.from(text, "base64");
  } catch {
    key = null;
  }
  return key;
}

export const safeStorage = createSafeStorage(storedKey);

export function createSafeStorage(readKey: () => Buffer | null) {
  const requireKey = () => {
    const present = readKey();
    if (!present) throw new Error("The system offers no encryption");
    return present;
  };

  return {
    isEncryptionAvailable: () => readKey() !== null,
    encryptString(text) {
      const nonce = randomBytes(NONCE_BYTES);
      const cipher = createCipheriv(CIPHER, requireKey(), nonce);
      const encrypted = [cipher.update(text, "utf8"), cipher.final()];
      return Buffer.concat([nonce, cipher.getAuthTag(), ...encrypted]);
    },
    decryptString(bytes) {
      const nonce = bytes.subarray(0, NONCE_BYTES);
      const decipher = createDecipheriv(CIPHER, requireKey(), nonce);
      decipher.setAuthTag(bytes.subarray(NONCE_BYTES, NONCE_BYTES + TAG_BYTES));
      const text = decipher.update(bytes.subarray(NONCE_BYTES + TAG_BYTES), undefined, "utf8");
      return text + decipher.final("utf8");
    },
  } satisfies Pick<
    Electron.SafeStorage,
    "isEncryptionAvailable" | "encryptString" | "decryptString"
  >;
}
