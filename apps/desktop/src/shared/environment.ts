import { readEnvironment } from "@quillfield/validators/environment";

declare const __QF_ENV_NAME__: string;
declare const __QF_CONFIG__: Record<string, string>;

const port = process.env.QUILLFIELD_SERVICE_PORT;
const local = { apiBaseUrl: `http://127.0.0.1:${port}`, webBaseUrl: `http://127.0.0.1:${port}` };

export const { ENV_NAME, CONFIG, DEBUG_TOOLS_ENABLED } = readEnvironment(__QF_ENV_NAME__, {
  ...__QF_CONFIG__,
  // One build serves every port on which a developer or a test has the service.
  ...(__QF_ENV_NAME__ === "local" && port ? local : {}),
});
