import { randomBytes } from "node:crypto";
import { existsSync, readFileSync } from "node:fs";
import type { IncomingMessage } from "node:http";
import { connect } from "node:net";
import { join } from "node:path";
import { proveSecret } from "../apps/service/src/proof.ts";

const LIMIT_MS = 5_000;

const answers = (port: number) =>
  new Promise<boolean>((resolve) => {
    const socket = connect(port, "127.0.0.1", () => {
      socket.destroy();
      resolve(true);
    });
    socket.on("error", () => resolve(false));
  });

/** Who listens on a port: this data folder's own service, nobody, or something not to be trusted. */
export async function findPortHolder(
  port: number,
  dataFolder: string,
): Promise<"service" | "nobody" | "another"> {
  if (!(await answers(port))) return "nobody";
  // Takes longer to load than to use, and most starts find the port free.
  const { get } = await import("node:http");
  const { text } = await import("node:stream/consumers");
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
  } catch {
    return "another";
  }
}
