import { app, dialog } from "electron";
import { explainFailure } from "./core/explain-failure";

/** Ends the app and says why in a box: who starts an app with a click never sees its console. */
export function endWithMessage(error: unknown): void {
  const message = explainFailure(error, app.getPath("userData"));
  // Last, when no empty window of the app is left behind it.
  app.once("quit", () => dialog.showErrorBox("Quillfield", message));
  app.exit(1);
}
