/*
 * Starts a service, signs in and compares each listed resource with the file that is actually
 * served for it.
 */
import { createHash } from "node:crypto";
import { ResourceListResponse } from "@quillfield/validators/resources";
import { expect, onTestFinished, test } from "vitest";
import { signIn, startTestService } from "../testing";

test("every resource on the list is a PDF with the size and hash that it names", async () => {
  const service = await startTestService();
  // Registered right after the start, so the service is closed even when an expectation below
  // fails.
  onTestFinished(() => service.close());
  const headers = { cookie: await signIn(service, "ada") };
  const get = (path: string) => fetch(`${service.url}/api/resources${path}`, { headers });

  const { resources } = ResourceListResponse.parse(await (await get("")).json());
  expect(resources.map(({ id }) => id)).toContain("finger-map-azerty");
  for (const { id, hash, sizeBytes } of resources) {
    const bytes = Buffer.from(await (await get(`/${id}/file`)).arrayBuffer());
    expect(bytes.subarray(0, 5).toString()).toBe("%PDF-");
    // Compared as a pair, so a failure shows size and hash together.
    expect([bytes.length, createHash("sha256").update(bytes).digest("hex")]).toEqual([
      sizeBytes,
      hash,
    ]);
  }
  // The encoded slash keeps "..%2Fservice.db" in one path segment, so it arrives as an id, and no
  // sheet has that id.
  expect((await get("/..%2Fservice.db/file")).status).toBe(404);
});
