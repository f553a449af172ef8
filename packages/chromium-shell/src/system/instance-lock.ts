import { spawnSync } from "node:child_process";
import { createHash } from "node:crypto";
import { chmodSync, mkdirSync, rmSync, truncateSync, writeFileSync } from "node:fs";
import { createServer } from "node:net";
import { join } from "node:path";
import { DatabaseSync } from "node:sqlite";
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
/** Longer than an instance that ends may wait for its browser. */
const LIMIT_MS = 20_000;
const SQLITE_BUSY = 5;
const SQLITE_CORRUPT = 11;
const SQLITE_NOTADB = 26;

/** Kept, so that they stay locked for as long as this process lives. */
const locks = new Set<DatabaseSync>();

let stopListening = () => {};

/**
 * Makes this process the one instance that uses a folder, or tells the one that does of this
 * start. Answers whether this process has it; later starts then arrive at `onOtherStart`. Throws
 * where the folder can't be written to, or the other instance takes no notice.
 */
export function takeInstanceLock(
  folder: string,
  data: unknown,
  onOtherStart: (start: OtherStart) => void,
): boolean {
  mkdirSync(folder, { recursive: true });
  try {
    // What the user types and has signed in to is nobody else's business on a shared machine.
    chmodSync(folder, 0o700);
  } catch {
    // Some disks know no such rights.
  }
  const start: OtherStart = { argv: process.argv, cwd: process.cwd(), data };
  const end = Date.now() + LIMIT_MS;
  // The other instance may be just about to listen, or to end.
  while (Date.now() < end) {
    if (lockFolder(folder)) {
      listen(folder, onOtherStart);
      return true;
    }
    const delivery = spawnSync(process.execPath, ["-e", deliver, socketAddress(folder)], {
      cwd: folder,
      input: JSON.stringify(start),
      timeout: end - Date.now(),
    });
    if (delivery.status === 0) return false;
  }
  throw new Error("it is running already, but doesn't answer.");
}

/** For an instance that ends: a start that it took would come to nothing, so that one waits. */
export const refuseOtherStarts = () => stopListening();

/** Node has no file locks of its own; a database's ends with its process, however that ends. */
function lockFolder(folder: string): boolean {
  const file = join(folder, "instance.lock");
  // Says what is wrong where it can't be written to, which the database leaves open.
  writeFileSync(file, "", { flag: "a" });
  const database = new DatabaseSync(file);
  try {
    database.exec("PRAGMA journal_mode = MEMORY; BEGIN EXCLUSIVE");
    locks.add(database);
    return true;
  } catch (error) {
    database.close();
    const { errcode } = error as { errcode?: number };
    if (errcode === SQLITE_BUSY) return false;
    if (errcode !== SQLITE_CORRUPT && errcode !== SQLITE_NOTADB) throw error;
    // Nothing is ever written to it. Emptied in place: another start may be locking it by now.
    truncateSync(file);
    return lockFolder(folder);
  }
}

function listen(folder: string, onOtherStart: (start: OtherStart) => void) {
  const address = socketAddress(folder);
  const server = createServer({ allowHalfOpen: true }, async (socket) => {
    try {
      const start = JSON.parse(await text(socket)) as OtherStart;
      socket.end();
      onOtherStart(start);
    } catch {
      socket.destroy();
    }
  });
  server.on("error", (error) => console.error("Links can't reach the running app:", error));
  server.unref();
  // The address is taken before `listen` returns; only the events come later.
  inFolder(folder, () => {
    // A crashed instance has left its socket behind.
    if (process.platform !== "win32") rmSync(address, { recursive: true, force: true });
    server.listen(address);
  });
  stopListening = () => {
    try {
      inFolder(folder, () => server.close());
    } catch {
      // A folder that has been deleted in the meantime mustn't keep the app from ending.
    }
  };
}

function inFolder(folder: string, work: () => void) {
  const before = process.cwd();
  process.chdir(folder);
  work();
  process.chdir(before);
}

/** Relative to the folder: the whole path can be longer than a socket's address may be. */
function socketAddress(folder: string): string {
  if (process.platform !== "win32") return "instance.sock";
  return `\\\\.\\pipe\\${createHash("sha256").update(folder).digest("hex")}`;
}
