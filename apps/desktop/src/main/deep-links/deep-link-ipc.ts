/*
 * Lets a page fetch the link that arrived before it could listen, by one request.
 */
import { IPC } from "@quillfield/validators/ipc";
import { handleRequest } from "../core/handle";
import type { DeepLinks } from "./setup-deep-link";

export function mountDeepLinkIpc({ deepLinks }: { deepLinks: DeepLinks }): void {
  handleRequest(IPC.appPendingDeepLink, deepLinks.takePending);
}
