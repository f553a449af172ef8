import type Electron from "electron";
import { showErrorBox } from "../system/error-box";

export const dialog = { showErrorBox } satisfies Pick<Electron.Dialog, "showErrorBox">;
