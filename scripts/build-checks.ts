/** Without advice for whoever writes a build tool, which a slow machine's first start would show. */
export const checks = { bundlerTimings: false };
