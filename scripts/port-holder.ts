import { randomBytes } from "node:crypto";
import { existsSync, readFileSync } from "node:fs";
import { get, type IncomingMessage } from "node:http";
import { join } from "node:path";
import { text } from "node:stream/consumers";
import { proveSecret } from "../apps/service/src/proof.ts";

const LIMIT_MS = 5_000;

/** Who listens on a port: this data folder's own service, nobody, or something not to be trusted. */
export async function findPortHolder(
  port: number,
  dataFolder: string,
): Promise<"service" | "nobody" | "another"> {
  const challenge = randomBytes(32).toString("hex");
  try {
    const answer = await new Promise<IncomingMessage>((resolve, reject) => {
      const url = `http://127.0.0.1:${port}/api/proof/${challenge}`;
      const options = { agent: false, signal: AbortSignal.timeout(LIMIT_MS) };
      get(url, options, resolve).on("error", reject);
    });
    const file = join(dataFolder, "secret");
    const secret = existsSync(file) && readFileSync(file, "utf8");
    const proof = await text(answer);
    return secret && proof === proveSecret(secret, port, challenge) ? "service" : "another";
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === "ECONNREFUSED" ? "nobody" : "another";
  }
}
