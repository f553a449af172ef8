import type { PlatformFacts } from "@quillfield/validators/ipc";

/** What the bridge's sandbox tells about the machine. All empty when any of it can't be read. */
export function readPlatformFacts(
  facts: Pick<NodeJS.Process, "platform" | "arch" | "getSystemVersion">,
): PlatformFacts {
  try {
    return { os: facts.platform, osVersion: facts.getSystemVersion(), arch: facts.arch };
  } catch {
    return { os: "", osVersion: "", arch: "" };
  }
}
