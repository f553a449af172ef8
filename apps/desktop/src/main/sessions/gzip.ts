import { promisify } from "node:util";
import { gunzip } from "node:zlib";

const unzip = promisify(gunzip);

/** False for a file that a crash or a bad disk cut short or changed. */
export async function isWholeGzip(bytes: Uint8Array): Promise<boolean> {
  try {
    await unzip(bytes);
    return true;
  } catch {
    return false;
  }
}
