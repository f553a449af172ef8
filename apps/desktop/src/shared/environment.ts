import { readEnvironment } from "@quillfield/validators/environment";

declare const __QF_ENV_NAME__: string;
declare const __QF_CONFIG__: unknown;

export const { ENV_NAME, CONFIG, DEBUG_TOOLS_ENABLED } = readEnvironment(
  __QF_ENV_NAME__,
  __QF_CONFIG__,
);
