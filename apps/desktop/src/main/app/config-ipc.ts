/*
 * Answers the page's request for its configuration, which passes through the RendererConfig schema
 * before it leaves the main process.
 */
import { RendererConfig } from "@quillfield/validators/environment";
import { IPC } from "@quillfield/validators/ipc";
import { CONFIG, ENV_NAME } from "../../shared/environment";
import { handleRequest } from "../core/handle";

export function mountConfigIpc(): void {
  handleRequest(IPC.configGet, () => RendererConfig.parse({ ...CONFIG, envName: ENV_NAME }));
}
