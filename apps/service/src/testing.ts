import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createService, type Service, type ServiceOptions } from "./server";

/** A service on a free port with a folder of its own, which goes with it. */
export async function startTestService(options: Partial<ServiceOptions> = {}): Promise<Service> {
  const dataFolder = mkdtempSync(join(tmpdir(), "quillfield-service-"));
  const service = await createService({ port: 0, dataFolder, ...options });
  return {
    url: service.url,
    async close() {
      await service.close();
      rmSync(dataFolder, { recursive: true });
    },
  };
}

/** Creates an account and answers the `cookie` header of its session. */
export async function signUp({ url }: Service, name: string): Promise<string> {
  const response = await fetch(`${url}/api/auth/sign-up/email`, {
    method: "POST",
    headers: { "content-type": "application/json", origin: url },
    body: JSON.stringify({ name, email: `${name}@example.com`, password: "a long password" }),
  });
  if (!response.ok) throw new Error(`No account for ${name}: ${response.status}`);
  return response.headers
    .getSetCookie()
    .map((line) => line.split(";", 1)[0])
    .join("; ");
}
