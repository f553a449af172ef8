import { spawnSync } from "node:child_process";
import { createHash } from "node:crypto";
import { mkdirSync, rmSync } from "node:fs";
import { createServer } from "node:net";
import { join } from "node:path";
import { text } from "node:stream/consumers";

interface OtherStart {
  argv: string[];
  cwd: string;
  data: unknown;
}

/** Sends its input to the socket named by its argument; ends with a failure when nobody listens. */
const deliver = `
  const socket = require("node:net").connect(process.argv[1]);
  socket.on("error", () => process.exit(1));
  process.stdin.pipe(socket);
  socket.resume().on("end", () => process.exit(0));
`;

/**
 * Makes this process the one instance that uses a folder, or tells the one that does of this
 * start. Answers whether this process has it; later starts then arrive at `onOtherStart`.
 */
export function takeInstanceLock(
  folder: string,
  data: unknown,
  onOtherStart: (start: OtherStart) => void,
): boolean {
  mkdirSync(folder, { recursive: true });
  const address = socketAddress(folder);

  const listen = () => {
    const server = createServer({ allowHalfOpen: true }, async (socket) => {
      try {
        const start = JSON.parse(await text(socket)) as OtherStart;
        socket.end();
        onOtherStart(start);
      } catch {
        socket.destroy();
      }
    });
    server.on("error", () => {});
    server.unref();
    // The address is taken before this returns; only the events come later.
    server.listen(address);
    return server.listening;
  };

  if (listen()) return true;
  const start: OtherStart = { argv: process.argv, cwd: process.cwd(), data };
  const delivery = spawnSync(process.execPath, ["-e", deliver, address], {
    input: JSON.stringify(start),
    timeout: 5_000,
  });
  if (delivery.status === 0) return false;
  // A crashed instance has left its socket behind.
  if (process.platform !== "win32") rmSync(address, { force: true });
  return listen();
}

function socketAddress(folder: string): string {
  if (process.platform !== "win32") return join(folder, "instance.sock");
  return `\\\\.\\pipe\\${createHash("sha256").update(folder).digest("hex")}`;
}
