/*
 * Lets the page ask which files listSetAside finds in the user data folder.
 */
import { IPC } from "@quillfield/validators/ipc";
import type { AppContext } from "../app-context";
import { handleRequest } from "../core/handle";
import { listSetAside } from "../core/set-aside";

export function mountDamagedFilesIpc({ userData }: AppContext): void {
  handleRequest(IPC.appFilesSetAside, () => listSetAside(userData));
}
