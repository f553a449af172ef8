/*
 * Runs a real service on a free port and asks findPortHolder about it with the right folder, with
 * a wrong one, through a relay and after closing. The order matters: the relay needs the running
 * service, and the last check needs its port free.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createService } from "@quillfield/service";
import { expect, onTestFinished, test } from "vitest";
import { findPortHolder } from "./port-holder.ts";

const makeFolder = () => {
  const folder = mkdtempSync(join(tmpdir(), "quillfield-holder-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  return folder;
};

test("only the service of the same data folder is taken for the app's own", async () => {
  const [dataFolder, otherFolder] = [makeFolder(), makeFolder()];
  const service = await createService({ port: 0, dataFolder });
  const port = Number(new URL(service.url).port);
  expect(await findPortHolder(port, dataFolder)).toBe("service");
  // The other folder is empty, so there is no secret to check the proof with.
  expect(await findPortHolder(port, otherFolder)).toBe("another");

  // It can ask the real one, but not for an answer that names its own port.
  const relay = createServer(async (request, response) => {
    response.end(await (await fetch(service.url + request.url)).text());
  });
  await new Promise<void>((resolve) => relay.listen(0, "127.0.0.1", resolve));
  const relayPort = (relay.address() as AddressInfo).port;
  // The relayed proof was made for the service's port, while findPortHolder reckons with the
  // relay's.
  expect(await findPortHolder(relayPort, dataFolder)).toBe("another");

  relay.close();
  await service.close();
  expect(await findPortHolder(port, dataFolder)).toBe("nobody");
});
