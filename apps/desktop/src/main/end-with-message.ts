import { app, dialog } from "electron";
import { explainFailure } from "./core/explain-failure";

/** Ends the app and says why in a box: who starts an app with a click never sees its console. */
export function endWithMessage(error: unknown): void {
  dialog.showErrorBox("Quillfield", explainFailure(error, app.getPath("userData")));
  app.exit(1);
}
