import { randomUUID } from "node:crypto";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { PasswordHashes } from "./accounts/password-guard";
import { createService, type Service, type ServiceOptions } from "./server";

/** Tests sign in hundreds of users, and few are about what that costs. */
const quickHashes: PasswordHashes = {
  hash: async (password) => `${randomUUID()} ${password}`,
  verify: async ({ hash, password }) => hash.slice(hash.indexOf(" ") + 1) === password,
};

/** A service on a free port with a folder of its own, which goes with it. */
export async function startTestService(options: Partial<ServiceOptions> = {}): Promise<Service> {
  const dataFolder = mkdtempSync(join(tmpdir(), "quillfield-service-"));
  const service = await createService({
    port: 0,
    dataFolder,
    passwordHashes: quickHashes,
    ...options,
  });
  return {
    url: service.url,
    async close() {
      await service.close();
      rmSync(dataFolder, { recursive: true });
    },
  };
}

/** Signs in to an account, made on its first use, and answers the `cookie` header of the session. */
export async function signIn({ url }: Pick<Service, "url">, name: string): Promise<string> {
  const account = { name, email: `${name}@example.com`, password: "a long password" };
  const post = (path: string) =>
    fetch(`${url}/api/auth${path}`, {
      method: "POST",
      headers: { "content-type": "application/json", origin: url },
      body: JSON.stringify(account),
    });
  const created = await post("/sign-up/email");
  const response = created.ok ? created : await post("/sign-in/email");
  if (!response.ok) throw new Error(`No session for ${name}: ${response.status}`);
  return response.headers
    .getSetCookie()
    .map((line) => line.split(";", 1)[0])
    .join("; ");
}

/** Turns a session to the profile of the club that every account belongs to. */
export async function enterClub({ url }: Pick<Service, "url">, cookie: string): Promise<void> {
  const headers = { cookie, origin: url, "content-type": "application/json" };
  const { organizations } = await (await fetch(`${url}/api/me`, { headers })).json();
  const body = JSON.stringify({ organizationId: organizations[0].id });
  await fetch(`${url}/api/auth/organization/set-active`, { method: "POST", headers, body });
}
