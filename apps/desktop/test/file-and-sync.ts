// Files and syncs runs without end, for a test that kills it. Tells each run that was filed.
// Arguments: folder, address of the service, session cookie.
import { setTimeout as wait } from "node:timers/promises";
import { createMachine } from "./machine";

const [folder = "", url = "", cookie = ""] = process.argv.slice(2);
const machine = createMachine({ folder, url, cookie });

async function sync(): Promise<never> {
  while (true) await machine.worker.runOnce();
}
void sync();

while (true) {
  console.log(await machine.file());
  await wait(8);
}
